import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import type { Palette } from './palettes';
import { useThemedStyles } from './theme';
import { homeTypography, radius, spacing } from './tokens';

type Props = {
  /** What there is to know first. */
  note?: string | null;
  /** What she has to do. */
  advice?: string | null;
  children?: ReactNode;
};

/** What can't wait, set off from all else on a page. */
export function AdviceBox({ note, advice, children }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.box}>
      {note && <AppText style={styles.text}>{note}</AppText>}
      {advice && (
        <AppText weight="semibold" aria-live="polite" style={styles.text}>
          {advice}
        </AppText>
      )}
      {children}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    box: {
      gap: spacing.xs,
      paddingVertical: spacing.md,
      paddingHorizontal: spacing.lg,
      borderRadius: radius.md,
      backgroundColor: colors.brandSoft,
    },
    text: { ...homeTypography.caption, color: colors.home.ink },
  });
