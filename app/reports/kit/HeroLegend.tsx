/*
 * Lists coloured dots with their labels as a key to a hero's graphic, wrapping onto more lines
 * when the row is full.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, spacing } from '@/core/tokens';

/**
 * Labels are the React keys and must be unique; colours may repeat. The colour comes from the
 * caller and is merged last, over the dot's fixed shape.
 */
export function HeroLegend({ items }: { items: { label: string; color: string }[] }) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.legend}>
      {items.map(({ label, color }) => (
        <View key={label} style={styles.item}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <AppText style={styles.label}>{label}</AppText>
        </View>
      ))}
    </View>
  );
}

/**
 * A radius of 4 on a side of 8 makes the dot a circle, so both change together.
 */
const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({
    legend: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      columnGap: spacing.md,
      rowGap: spacing.xs,
    },
    item: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
    dot: { width: 8, height: 8, borderRadius: 4 },
    label: { ...homeTypography.tiny, color: reportHero.muted },
  });
