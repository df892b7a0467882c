import { parseISODate, tehranDateKey } from 'domain/dateKeys';
import { formatJalali } from 'domain/jalali';
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { readingRepository } from '@/library/readingRepository';
import { StatusBar } from '@/platform/systemBars';
import { StoryLoading } from './player/StoryLoading';
import { StoryReader } from './StoryReader';
import { storyQueue } from './storyQueue';

type Params = { ids?: string; id?: string; date?: string };

function shownDate(date = ''): string {
  const today = tehranDateKey();
  const text = formatJalali(parseISODate(date) ?? parseISODate(today) ?? new Date());
  return date > today ? `${text} · تخمینی` : text;
}

export function StoryScreen() {
  const { ids, id, date } = useLocalSearchParams<Params>();
  const { data, loading, retry } = useReadingResource(
    readingRepository.getStories,
    readingRepository.knownStories,
  );
  const queue = storyQueue(data ?? [], (ids ?? id ?? '').split(',').filter(Boolean));
  return (
    <View style={styles.fill}>
      <StatusBar style="dark" />
      {loading ? (
        <StoryLoading label="در حال دریافت بینش‌ها" />
      ) : (
        <StoryReader
          key={queue.map((story) => story.id).join()}
          queue={queue}
          startId={id}
          date={shownDate(date)}
          offline={!data}
          onRetry={retry}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
