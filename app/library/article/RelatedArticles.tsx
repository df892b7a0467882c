/*
 * Lists the catalogue's entries that are related to the one being read, and disappears, heading
 * included, if none are found.
 */
import type { ReadingEntry } from 'domain/api/content';
import { View } from 'react-native';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { ReadingSection } from '@/core/widgets/ReadingSection';
import { ReadingState } from '@/core/widgets/ReadingState';
import { ReadingRow } from '../ReadingRow';
import { readingRepository } from '../readingRepository';
import { relatedEntries } from './relatedEntries';

export function RelatedArticles({ entry }: { entry: ReadingEntry }) {
  // The repository's function is passed as it is; an arrow around it would be a new loader on each
  // render.
  const { data = [], error, retry } = useReadingResource(readingRepository.catalog);
  // Comes before the empty check, or a failed load would look like an article without related
  // ones.
  if (error) return <ReadingState error onRetry={retry} />;
  const related = relatedEntries(entry, data);
  if (related.length === 0) return null;
  return (
    <View>
      <ReadingSection title="مطالب مرتبط" />
      {related.map((item) => (
        <ReadingRow key={item.id} item={item} />
      ))}
    </View>
  );
}
