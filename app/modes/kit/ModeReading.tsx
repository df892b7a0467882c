import { stillTimely } from 'domain/pregnancyCare';
import { router } from 'expo-router';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { goalInterests } from '@/core/answers/goals';
import { useAppStore } from '@/core/appStore';
import type { Palette } from '@/core/palettes';
import { ReadingState } from '@/core/ReadingState';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, spacing } from '@/core/tokens';
import { useReadingResource } from '@/core/useReadingResource';
import { ReadingRow } from '@/library/ReadingRow';
import { readingRepository } from '@/library/readingRepository';
import { ModeHeading } from './ModeHeading';
import { RowGroup } from './RowGroup';
import { type DashboardMode, modeReading } from './readingPicks';

type Props = {
  mode: DashboardMode;
  /** Her week of pregnancy. */
  week?: number;
};

export function ModeReading({ title, ...reader }: Props & { title: string }) {
  const styles = useThemedStyles(sheet);
  return (
    <>
      <ModeHeading
        title={title}
        action="همه مطالب"
        onPress={() => router.navigate('/(app)/(tabs)/insights')}
      />
      <RowGroup>
        <View style={styles.rows}>
          <Picks {...reader} />
        </View>
      </RowGroup>
    </>
  );
}

function Picks({ mode, week }: Props) {
  const styles = useThemedStyles(sheet);
  const goals = useAppStore(({ profileAnswers }) => profileAnswers['goals.0']);
  const loader = useCallback(() => readingRepository.getLibrary(mode), [mode]);
  const { data, loading, error, retry } = useReadingResource(loader);
  if (!data) return <ReadingState loading={loading} error={error} onRetry={retry} />;

  const picks = modeReading(stillTimely(data.entries, week), goalInterests(goals ?? []), mode);
  if (picks.length === 0)
    return <ReadingState title="هنوز مطلبی نیست" detail="مطالب این بخش به‌زودی اضافه می‌شوند." />;
  return picks.map(({ entry, interest }) => (
    <View key={entry.id}>
      {interest && <AppText style={styles.reason}>{`برای علاقه‌ات به «${interest}»`}</AppText>}
      <ReadingRow item={entry} />
    </View>
  ));
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    // The last row's rule falls together with the frame.
    rows: { marginBottom: -1 },
    reason: { ...homeTypography.tiny, marginTop: spacing.sm, color: colors.home.muted },
  });
