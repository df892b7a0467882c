import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

type Props = { title: string; tone?: 'muted' | 'accent' };

/** The caption above a card. */
export function GroupLabel({ title, tone = 'muted' }: Props) {
  const styles = useThemedStyles(sheet);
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
