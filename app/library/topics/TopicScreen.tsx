import { useLocalSearchParams } from 'expo-router';
import { useCallback, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { AppText } from '@/core/widgets/AppText';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { ReadingSection } from '@/core/widgets/ReadingSection';
import { ReadingState } from '@/core/widgets/ReadingState';
import { listStyles } from '../lists/listStyles';
import { PathCards } from '../paths/PathCards';
import { ReadingFilters } from '../ReadingFilters';
import { ReadingHeader } from '../ReadingHeader';
import { ReadingRow } from '../ReadingRow';
import { readingRepository } from '../readingRepository';
import { ShortAnswer } from '../ShortAnswer';
import { useLearningHistory } from '../useLearningHistory';

const parts = [
  { id: 'all', label: 'همه' },
  { id: 'paths', label: 'مسیرها' },
  { id: 'answers', label: 'پاسخ کوتاه' },
  { id: 'articles', label: 'مقاله‌ها' },
] as const;
type Part = (typeof parts)[number]['id'];

async function loadTopic(title: string) {
  const [entries, paths] = await Promise.all([
    readingRepository.getCollection(title),
    readingRepository.getLearningPaths(),
  ]);
  return { entries, paths: paths.filter((path) => path.categoryId === entries[0]?.categoryId) };
}

/** All there is about one category of the library. */
export function TopicScreen() {
  const { title = '' } = useLocalSearchParams<{ title?: string }>();
  const shared = useThemedStyles(listStyles);
  const loader = useCallback(() => loadTopic(title), [title]);
  const { data, loading, error, retry } = useReadingResource(loader);
  return (
    <JournalFrame>
      <ReadingHeader title="موضوع آموزشی" />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={shared.page}>
        {title !== '' && (
          <AppText role="heading" weight="bold" style={shared.title}>
            {title}
          </AppText>
        )}
        <AppText style={shared.detail}>مقاله‌ها، درس‌ها و پاسخ‌های کوتاه</AppText>
        {data && data.entries.length > 0 ? (
          <TopicParts {...data} />
        ) : (
          <ReadingState
            loading={loading}
            error={error}
            onRetry={retry}
            title="هنوز مطلبی برای این موضوع نیست"
            detail="موضوع دیگری را از صفحه آموزش انتخاب کن."
          />
        )}
      </ScrollView>
    </JournalFrame>
  );
}

function TopicParts({ entries, paths }: Awaited<ReturnType<typeof loadTopic>>) {
  const { data: history = [] } = useLearningHistory();
  const styles = useThemedStyles(listStyles);
  const [part, setPart] = useState<Part>('all');
  const shows = (other: Part) => part === 'all' || part === other;
  return (
    <>
      <View style={styles.filters}>
        <ReadingFilters options={parts} selected={part} onSelect={setPart} />
      </View>
      {part === 'all' && paths.length > 0 && <ReadingSection title="مسیر پیشنهادی" />}
      {shows('paths') && (
        <PathCards paths={part === 'all' ? paths.slice(0, 2) : paths} history={history} />
      )}
      {part === 'paths' && paths.length === 0 && (
        <ReadingState
          title="هنوز مسیری برای این موضوع نیست"
          detail="می‌توانی مقاله‌های این موضوع را بخوانی."
        />
      )}
      {shows('articles') && (
        <>
          <ReadingSection title="برای مطالعه بیشتر" />
          {entries.map((entry) => (
            <ReadingRow key={entry.id} item={entry} />
          ))}
        </>
      )}
      {shows('answers') && (
        <>
          <ReadingSection title="سؤال تو هم هست؟" />
          {(part === 'all' ? entries.slice(0, 3) : entries).map((entry) => (
            <ShortAnswer key={entry.id} entry={entry} />
          ))}
        </>
      )}
    </>
  );
}
