/*
 * Draws a card with a small bar chart of seven sample values, its tallest bar highlighted, and a
 * badge over the corner. Each value is a share of the chart's height, so CHART_HEIGHT alone scales
 * the bars.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { Icon } from '@/core/widgets/icons';
import { Floaty } from './ornaments';
import { Badge, STAGE, TextLines } from './pieces';

/**
 * Shares run from 0 to 1: the first bar, 0.35, becomes 32.2 high. A share above 1 would stick out
 * of the chart.
 */
const CHART_HEIGHT = 92;
/** The week from its first day on the right. */
const week = [0.35, 0.5, 0.42, 0.68, 0.86, 0.6, 0.44];
/**
 * Comparing with === is exact here, because the maximum is one of the very numbers in the list:
 * 0.86, the fifth bar. The shares also serve as React keys, so they have to stay distinct.
 */
const highest = Math.max(...week);

export function InsightArt() {
  const { tealStrong } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <Floaty distance={9} duration={4000}>
      <View style={styles.stage}>
        <View style={styles.panel}>
          <View style={styles.head}>
            <View style={styles.tile}>
              <Icon name="activity" variant="filled" size={20} color={tealStrong} />
            </View>
            <TextLines />
          </View>
          <View style={styles.chart}>
            {week.map((share) => (
              <View
                key={share}
                style={[
                  styles.bar,
                  { height: share * CHART_HEIGHT },
                  share === highest && styles.highest,
                ]}
              />
            ))}
          </View>
        </View>
        <Badge text="الگوی هفته" style={styles.badge} />
      </View>
    </Floaty>
  );
}

/**
 * The reversed row puts the first bar on the right, and flex-end stands them all on one baseline.
 * The tile's colour appends 33, an alpha of about 20%, which needs tealStrong to be a six-digit
 * hex colour.
 */
const sheet = ({ intro, tealStrong }: Palette) =>
  StyleSheet.create({
    stage: { width: STAGE, height: STAGE, alignItems: 'center', justifyContent: 'center' },
    panel: {
      width: 204,
      gap: spacing.lg,
      padding: spacing.lg,
      borderRadius: radius.xl,
      borderWidth: 1,
      borderColor: intro.glassBorder,
      backgroundColor: intro.panel,
    },
    head: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
    tile: {
      width: 38,
      height: 38,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 19,
      backgroundColor: `${tealStrong}33`,
    },
    chart: {
      flexDirection: 'row-reverse',
      alignItems: 'flex-end',
      justifyContent: 'space-between',
      height: CHART_HEIGHT,
    },
    bar: { width: 14, borderRadius: 7, backgroundColor: intro.lineSoft },
    highest: { backgroundColor: tealStrong },
    badge: { top: 16, left: 4 },
  });
