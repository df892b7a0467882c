/*
 * Sets the top line of a hero: a muted eyebrow text and, if given, a pill at the opposite end.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

export function HeroHead({ eyebrow, pill }: { eyebrow: string; pill?: string }) {
  const styles = useThemedStyles(sheet);
  // Without a pill the eyebrow is the only child, and the row keeps its layout.
  return (
    <View style={styles.row}>
      <AppText style={styles.eyebrow}>{eyebrow}</AppText>
      {pill && (
        <AppText weight="semibold" style={styles.pill}>
          {pill}
        </AppText>
      )}
    </View>
  );
}

/**
 * When both texts do not fit on one line, flexWrap moves the pill below the eyebrow. The pill's
 * overflow keeps its background inside the rounded corners.
 */
const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    eyebrow: { ...homeTypography.caption, color: reportHero.muted },
    pill: {
      ...homeTypography.tiny,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderRadius: radius.pill,
      overflow: 'hidden',
      backgroundColor: reportHero.tile,
      color: reportHero.ink,
    },
  });
