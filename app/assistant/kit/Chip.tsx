/*
 * Draws a small pill-shaped button that can also show itself as selected. It keeps no state: the
 * caller passes `selected` and changes it in answer to `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

/**
 * Without `selected` the chip is a plain action and `aria-selected` stays unset; `false` instead
 * announces a choice that is currently off.
 */
type Props = { label: string; onPress: () => void; selected?: boolean; disabled?: boolean };

export function Chip({ label, onPress, selected, disabled = false }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-selected={selected}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        selected && styles.selected,
        pressed && styles.pressed,
        disabled && styles.off,
      ]}
    >
      <AppText style={[styles.label, selected && styles.selectedLabel]}>{label}</AppText>
    </Pressable>
  );
}

/**
 * The radius of 22 is half the minimum height of 44, which rounds the ends fully on a chip of one
 * line. In the style array later entries win, so `selected` recolours the border and background of
 * `chip`, and a disabled chip ends at 0.45 opacity.
 */
const sheet = ({ home, reading }: Palette) =>
  StyleSheet.create({
    chip: {
      minHeight: 44,
      maxWidth: '100%',
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: 22,
      backgroundColor: home.surface,
    },
    selected: { borderColor: reading.selected, backgroundColor: reading.selected },
    pressed: { opacity: 0.6 },
    off: { opacity: 0.45 },
    label: { ...readingTypography.caption, color: home.ink },
    selectedLabel: { color: reading.onSelected },
  });
