/*
 * Draws a full-width pressable row with an icon, a label and an arrow. It holds no state and
 * leaves closing the sheet to the caller's `onPress`.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  icon: IconName;
  label: string;
  onPress: () => void;
  danger?: boolean;
  disabled?: boolean;
};

/** One thing that can be done, in a sheet. */
export function SheetRow({ icon, label, onPress, danger, disabled }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // Both icons take this colour in either case, but the label takes it only when `danger` is set.
  // An ordinary row therefore has muted icons beside a label in the stronger ink colour, and a
  // dangerous one is in the danger colour throughout.
  const color = danger ? colors.danger : colors.home.muted;
  return (
    <Press
      label={label}
      disabled={disabled}
      onPress={onPress}
      style={styles.row}
      pressedStyle={styles.pressed}
      offStyle={styles.off}
    >
      <Icon name={icon} size={20} color={color} />
      <AppText style={[styles.label, danger && { color }]}>{label}</AppText>
      <Icon name="forward" size={16} color={color} />
    </Press>
  );
}

/**
 * The label's `flex: 1` fills the space between the icons and holds the arrow at the far end. The
 * hairline is part of each row, the last one included.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 56,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: home.line,
    },
    pressed: { opacity: 0.6 },
    off: { opacity: 0.45 },
    label: { ...readingTypography.body, flex: 1, color: home.ink },
  });
