import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { JournalCard } from '@/core/journal/JournalCard';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

type Props = { title: string; paragraphs: string[]; children?: ReactNode };

export function InfoCard({ title, paragraphs, children }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <JournalCard>
      <AppText weight="bold" role="heading" style={styles.title}>
        {title}
      </AppText>
      {paragraphs.map((text) => (
        <AppText key={text} style={styles.text}>
          {text}
        </AppText>
      ))}
      {children}
    </JournalCard>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    title: { ...readingTypography.heading, color: colors.home.ink },
    text: { ...readingTypography.body, marginTop: spacing.sm, color: colors.home.muted },
  });
