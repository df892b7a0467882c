/*
 * Explains colours with a wrapping, centred row of dots and their labels. The dots take the
 * colours they are given, while the label's own colour follows the theme.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, radius, spacing } from '@/core/tokens';

/**
 * Labels serve as React keys, so two items of one legend must not share a label. An empty list
 * leaves an empty row.
 */
export function Legend({ items }: { items: { color: string; label: string }[] }) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      {items.map(({ color, label }) => (
        <View key={label} style={styles.item}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <AppText style={styles.label}>{label}</AppText>
        </View>
      ))}
    </View>
  );
}

/**
 * Items that don't fit wrap onto another line, with a smaller gap between lines than between
 * items.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      justifyContent: 'center',
      columnGap: spacing.lg,
      rowGap: spacing.xs,
    },
    item: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
    dot: { width: 10, height: 10, borderRadius: radius.pill },
    label: { ...homeTypography.tiny, color: colors.home.muted },
  });
