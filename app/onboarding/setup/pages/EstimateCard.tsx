/*
 * Shows an estimate in a tinted card with a smaller note under it, and keeps the wording of the
 * notes that go with calendar estimates. The card adds nothing to the texts it is given, so
 * whoever uses it must choose the note that fits.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

export const noContraception = 'کلوا ابزار جلوگیری از بارداری نیست.';
/**
 * Built from the sentence above, so a change to that wording reaches both notes.
 */
export const calendarEstimate = `این تخمین تقویمی است. ${noContraception}`;

/** What the answers lead to, and how far to trust it. */
export function EstimateCard({ estimate, note }: { estimate: string; note: string }) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.result}>
      <AppText weight="bold" style={styles.estimate}>
        {estimate}
      </AppText>
      <AppText style={styles.note}>{note}</AppText>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    result: {
      marginHorizontal: spacing.xl,
      marginVertical: spacing.lg,
      padding: spacing.lg,
      gap: spacing.xs,
      borderRadius: radius.lg,
      backgroundColor: colors.home.accentSoft,
    },
    estimate: { ...readingTypography.body, color: colors.home.ink },
    note: { ...readingTypography.caption, color: colors.home.muted },
  });
