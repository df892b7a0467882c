import { readingForInterests } from 'domain/interestTopics';
import { readingForSymptoms } from 'domain/symptomTopics';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { useAppStore } from '@/core/appStore';
import type { Palette } from '@/core/palettes';
import { ReadingState } from '@/core/ReadingState';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, spacing } from '@/core/tokens';
import { useReadingResource } from '@/core/useReadingResource';
import { ReadingRow } from '@/library/ReadingRow';
import { type ReadingLibrary, readingRepository } from '@/library/readingRepository';

const MOST_PICKS = 3;

type Props = { symptoms: string[]; interests: string[] };

/** A few articles for what she logged and for what she likes to read. */
export function ReadingPicks({ symptoms, interests }: Props) {
  const styles = useThemedStyles(sheet);
  const mode = useAppStore(({ experience }) => experience);
  const loader = useCallback(() => readingRepository.getLibrary(mode), [mode]);
  const { data, loading, error, retry } = useReadingResource(loader);
  if (!data) return <ReadingState loading={loading} error={error} onRetry={retry} />;

  const forSymptoms = readingForSymptoms(data.entries, symptoms, mode);
  const forInterests = readingForInterests(data.entries, interests);
  const reasonFor = (id: string) => {
    const symptom = forSymptoms.find(({ entry }) => entry.id === id)?.symptom;
    if (symptom) return `چون «${symptom}» را ثبت کرده‌ای`;
    const interest = forInterests.find(({ entry }) => entry.id === id)?.interest;
    return interest && `برای علاقه‌ات به «${interest}»`;
  };
  const picked = [...forSymptoms, ...forInterests].map(({ entry }) => entry);
  return [...new Set([...picked, ...likeFeatured(data)])].slice(0, MOST_PICKS).map((entry) => {
    const reason = reasonFor(entry.id);
    return (
      <View key={entry.id}>
        {reason && <AppText style={styles.reason}>{reason}</AppText>}
        <ReadingRow item={entry} />
      </View>
    );
  });
}

const likeFeatured = ({ entries, featured }: ReadingLibrary) =>
  entries.filter(({ categoryId }) => categoryId === featured?.categoryId);

const sheet = (colors: Palette) =>
  StyleSheet.create({
    reason: { ...homeTypography.tiny, marginTop: spacing.sm, color: colors.home.muted },
  });
