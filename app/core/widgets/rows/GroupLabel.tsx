/*
 * Draws a caption whose tone sets its weight and colour together.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

/**
 * The tones are also keys of the sheet below, so a new one needs a style of the same name there.
 */
type Props = { title: string; tone?: 'muted' | 'accent' };

/** The caption above a card. */
export function GroupLabel({ title, tone = 'muted' }: Props) {
  const styles = useThemedStyles(sheet);
  // A tone other than accent gets the regular weight.
  return (
    <AppText
      weight={tone === 'accent' ? 'semibold' : 'regular'}
      style={[styles.label, styles[tone]]}
    >
      {title}
    </AppText>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    label: { ...readingTypography.body, marginTop: spacing.xl, marginHorizontal: spacing.xl },
    muted: { color: colors.home.muted },
    accent: { color: colors.home.ink },
  });
