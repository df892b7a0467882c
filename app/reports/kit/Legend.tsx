/*
 * Explains a chart's colours with a wrapping row of marks and labels. An item's mark is a dot, or
 * a short bar when it stands for a line.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { useThemedStyles } from '@/core/theme';
import { spacing } from '@/core/tokens';
import { reportStyles } from './reportStyles';

export type LegendItem = {
  label: string;
  color: string;
  /** Stands for a line of the chart, not for an area. */
  line?: boolean;
};

/**
 * Labels are the React keys, so they must be unique within one legend.
 */
export function Legend({ items }: { items: LegendItem[] }) {
  const report = useThemedStyles(reportStyles);
  return (
    <View style={styles.legend}>
      {items.map(({ label, color, line }) => (
        <View key={label} style={styles.item}>
          <View style={[line ? styles.line : styles.dot, { backgroundColor: color }]} />
          <AppText style={report.tiny}>{label}</AppText>
        </View>
      ))}
    </View>
  );
}

/**
 * These styles hold no palette colour, so one static sheet serves every theme; the label's style
 * comes from reportStyles.
 */
const styles = StyleSheet.create({
  legend: {
    flexDirection: 'row-reverse',
    flexWrap: 'wrap',
    columnGap: spacing.md,
    rowGap: spacing.xs,
  },
  item: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
  line: { width: 14, height: 3, borderRadius: 1.5 },
});
