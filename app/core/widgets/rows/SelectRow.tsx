/*
 * Draws a pressable row with a title at the right and, at the left, a chip that holds the current
 * value and a drop-down arrow. It keeps no choice itself: a press calls onPress, and another value
 * arrives through the props.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  title: string;
  /**
   * When undefined, the placeholder stands in its place in the muted colour.
   */
  value?: string;
  placeholder?: string;
  /**
   * Draws a hairline under the whole row, title and chip alike.
   */
  divided?: boolean;
  onPress: () => void;
};

/** A row that shows the chosen value; what picks another one is the caller's to open. */
export function SelectRow({ title, value, placeholder = 'انتخاب کن', divided, onPress }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press onPress={onPress} style={[styles.row, divided && styles.divided]}>
      <AppText style={styles.title}>{title}</AppText>
      <View style={styles.chip}>
        <AppText style={[styles.value, !value && styles.placeholder]}>
          {value ?? placeholder}
        </AppText>
        <Icon name="dropDown" size={20} color={colors.ink} />
      </View>
    </Press>
  );
}

/**
 * The chip takes at most 55% of the row and its text may shrink, so a long value wraps inside it
 * instead of pushing out the arrow or the title.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 68,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
    },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.home.line },
    title: { ...readingTypography.body, flex: 1, color: colors.home.ink },
    chip: {
      maxWidth: '55%',
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
      padding: spacing.sm,
      borderRadius: radius.sm,
      backgroundColor: colors.home.lilacSoft,
    },
    value: { ...readingTypography.body, flexShrink: 1, color: colors.home.ink },
    placeholder: { color: colors.home.muted },
  });
