/*
 * Draws a pressable row with a label and an arrow, the label also naming the press for the Press
 * widget. The busy state is handed on to Press, and the row keeps no state itself.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = { label: string; busy?: boolean; onPress: () => void };

/** The last row of a card, under a rule, that leads to another screen. */
export function CardLinkRow({ label, busy, onPress }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Press label={label} busy={busy} onPress={onPress} style={styles.row}>
      <AppText style={styles.label}>{label}</AppText>
      <Icon name="forward" size={20} color={colors.home.muted} />
    </Press>
  );
}

/**
 * The label fills the free width, so the arrow stands at the left end of the reversed row. The
 * negative bottom margin takes back some of the space below the row.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      marginBottom: -spacing.sm,
      paddingTop: spacing.xs,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.home.line,
    },
    label: { ...readingTypography.body, flex: 1, color: colors.home.ink },
  });
