/*
 * Draws a short label on a fully rounded background. Both colours come from the caller, so the
 * sheet needs no theme and is created just once.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { homeTypography, radius, spacing } from '@/core/tokens';

type Props = { label: string; color: string; background: string };

export function Pill({ label, color, background }: Props) {
  return (
    <View style={[styles.pill, { backgroundColor: background }]}>
      <AppText weight="semibold" numberOfLines={1} style={[styles.label, { color }]}>
        {label}
      </AppText>
    </View>
  );
}

/**
 * Centring itself keeps the pill as wide as its label where a column would stretch it.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.pill,
  },
  label: { ...homeTypography.caption, textAlign: 'center' },
});
