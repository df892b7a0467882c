import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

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
