/*
 * Gathers what `readingPicks` needs, namely the catalog, her history, mode and week, and draws the
 * articles it returns, each under its reason if it has one. The caller hands in what she logged,
 * her interests and what her life asks for. Until the catalog is there and the history has
 * settled, a loading or error state stands in their place.
 */
import { StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { AppText } from '@/core/widgets/AppText';
import { ReadingState } from '@/core/widgets/ReadingState';
import { readThrough } from '../nextReading';
import { ReadingRow } from '../ReadingRow';
import { readingRepository } from '../readingRepository';
import { useCurrentWeek } from '../useCurrentWeek';
import { useLearningHistory } from '../useLearningHistory';
import type { HerReading } from './lifeReading';
import { readingPicks } from './readingPicks';

type Props = { symptoms: string[]; interests: string[]; life: HerReading };

/** A few articles that fit her and her day. */
export function ReadingPicks(reader: Props) {
  const styles = useThemedStyles(sheet);
  const mode = useAppStore(({ experience }) => experience);
  const week = useCurrentWeek();
  const { data, loading, error, retry } = useReadingResource(readingRepository.catalog);
  const history = useLearningHistory();
  // Drawn once it is known what she has read: nothing may move away under her finger.
  if (!data || history.loading)
    return <ReadingState loading={loading || history.loading} error={error} onRetry={retry} />;

  // A history that ended loading without data counts as empty: the picks still appear, but nothing
  // among them is taken as read.
  const finished = readThrough(history.data ?? []);
  const picks = readingPicks(data, { ...reader, mode, week, finished });
  if (picks.length === 0)
    return <ReadingState title="هنوز مطلبی نیست" detail="مطالب این بخش به‌زودی اضافه می‌شوند." />;
  // Ids can serve as keys because `readingPicks` drops an entry's second appearance. Picks for her
  // stage or mode carry no reason.
  return picks.map(({ entry, reason }) => (
    <View key={entry.id}>
      {reason && <AppText style={styles.reason}>{reason}</AppText>}
      <ReadingRow item={entry} />
    </View>
  ));
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    reason: { ...homeTypography.tiny, marginTop: spacing.sm, color: colors.home.muted },
  });
