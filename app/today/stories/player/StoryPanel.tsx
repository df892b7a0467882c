/*
 * Shows the words of a slide that has no picture: a one-line eyebrow, a heading and a body. It
 * takes no touches, so taps on the text reach the zones beneath it. StoryPlayer gives it a new key
 * for each slide, which mounts it afresh and so runs the fade again.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Animated, FadeIn } from '@/platform/motion';

/**
 * Counted in string length: a body of 220 keeps the reader size, one of 221 takes the smaller
 * type, whose style comes later in the array and so overrides the first.
 */
const LONG_BODY = 220;
/** A story can't be scrolled: all of its words have to fit on a small phone. */
export const LARGEST_SCALE = 1.3;

type Props = { eyebrow: string; heading: string; body: string };

export function StoryPanel({ eyebrow, heading, body }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Animated.View entering={FadeIn.duration(220)} pointerEvents="none" style={styles.panel}>
      <AppText numberOfLines={1} maxFontSizeMultiplier={LARGEST_SCALE} style={styles.eyebrow}>
        {eyebrow}
      </AppText>
      <AppText
        weight="bold"
        role="heading"
        maxFontSizeMultiplier={LARGEST_SCALE}
        style={styles.heading}
      >
        {heading}
      </AppText>
      <AppText
        maxFontSizeMultiplier={LARGEST_SCALE}
        style={[styles.body, body.length > LONG_BODY && styles.small]}
      >
        {body}
      </AppText>
    </Animated.View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    panel: {
      flexGrow: 1,
      paddingVertical: spacing.xl,
      paddingHorizontal: spacing.xl,
      gap: spacing.sm,
    },
    eyebrow: { ...readingTypography.caption, color: colors.home.muted },
    heading: { ...readingTypography.hero, color: colors.home.ink },
    body: { ...readingTypography.reader, color: colors.home.ink },
    small: readingTypography.body,
  });
