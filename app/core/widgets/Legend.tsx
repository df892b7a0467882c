import { StyleSheet, View } from 'react-native';
import { useTheme } from '../design/theme';
import { homeTypography, spacing } from '../design/tokens';
import { AppText } from './AppText';

type LegendItem = {
  label: string;
  color: string;
  /** Stands for a line of the chart, not for an area. */
  line?: boolean;
};

type Props = {
  items: LegendItem[];
  /** Of the words, where they don't stand on the page's own ground. */
  ink?: string;
  centred?: boolean;
};

/** What the colours of a drawing mean. */
export function Legend({ items, ink, centred = false }: Props) {
  const { home } = useTheme().colors;
  return (
    <View style={[styles.legend, centred && styles.centred]}>
      {items.map(({ label, color, line }) => (
        <View key={label} style={styles.item}>
          <View
            style={[
              line ? styles.line : styles.dot,
              // The palest colours would be lost on the page.
              !line && !ink && { borderWidth: 1, borderColor: home.tick },
              { backgroundColor: color },
            ]}
          />
          <AppText style={[homeTypography.tiny, { color: ink ?? home.muted }]}>{label}</AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  legend: {
    flexDirection: 'row-reverse',
    flexWrap: 'wrap',
    columnGap: spacing.md,
    rowGap: spacing.xs,
  },
  centred: { justifyContent: 'center' },
  item: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
  dot: { width: 10, height: 10, borderRadius: 5 },
  line: { width: 14, height: 3, borderRadius: 1.5 },
});
