import { toUiDigits } from 'domain/digits';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { openCycle } from '@/core/navigation/openCycle';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import type { SummaryRow } from './cycleSummaryModel';

const verdictIcons = { positive: 'check', warning: 'warning', neutral: 'info' } as const;

export function SummaryRowView({ row, last }: { row: SummaryRow; last: boolean }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { id, label, date, status, tone } = row;
  const value = toUiDigits(row.value);
  const color = { positive: colors.positive, warning: colors.warning, neutral: colors.home.muted }[
    tone
  ];
  const open = () =>
    id === 'variation' || !date ? router.push('/(app)/cycle-history') : openCycle(date);
  return (
    <Press
      label={`${label}، ${value}، ${status}`}
      onPress={open}
      style={[styles.row, !last && styles.ruled]}
    >
      <View style={styles.body}>
        <View style={styles.label}>
          <AppText style={styles.caption}>{label}</AppText>
          <Icon name="info" size={14} color={colors.home.muted} />
        </View>
        <AppText weight="bold" style={styles.value}>
          {value}
        </AppText>
      </View>
      <View style={styles.verdict}>
        <Icon name={verdictIcons[tone]} size={20} color={color} />
        <AppText weight="medium" style={[styles.caption, { color }]}>
          {status}
        </AppText>
      </View>
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { minHeight: 96, flexDirection: 'row-reverse', alignItems: 'center' },
    ruled: { borderBottomWidth: 1, borderBottomColor: colors.home.line },
    body: { flex: 1 },
    label: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
    caption: { ...homeTypography.caption, color: colors.home.muted },
    value: { ...homeTypography.heading, color: colors.home.ink },
    verdict: { minWidth: 92, alignItems: 'center', gap: spacing.xs },
  });
