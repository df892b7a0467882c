import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalCard } from '@/core/widgets/journal/JournalCard';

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
