/*
 * Lists the articles and videos of one collection, chosen by the `title` in the address, and lets
 * her search and filter it. Two sources feed the same list: the loaded collection, and the results
 * of a content search once the query holds more than blanks. The source in use also supplies the
 * loading, error and retry shown in the list's empty state. The format filter is applied last, to
 * whichever source was chosen, and the count shows what remains after it.
 */
import { toUiCount } from 'domain/digits';
import { router, useLocalSearchParams } from 'expo-router';
import { useCallback, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { AppText } from '@/core/widgets/AppText';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { ReadingSearch } from '@/core/widgets/inputs/ReadingSearch';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { ReadingState } from '@/core/widgets/ReadingState';
import { ReadingCover } from '../ReadingCover';
import { ReadingFilters } from '../ReadingFilters';
import { ReadingHeader } from '../ReadingHeader';
import { ReadingRow } from '../ReadingRow';
import { readingRepository, WHOLE_LIBRARY } from '../readingRepository';
import { inAnEmergency, notSearched, useContentSearch } from '../useContentSearch';
import { listStyles } from './listStyles';

/**
 * The ids other than 'all' are compared directly with `entry.format`, so they must be spelled as
 * the entries spell their formats.
 */
const formats = [
  { id: 'all', label: 'همه' },
  { id: 'article', label: 'مقاله‌ها' },
  { id: 'video', label: 'ویدیوها' },
] as const;

/** The whole library or one of its categories. */
export function ReadingCollectionScreen() {
  // `||` and not `??`, so that an empty title in the address also leads to the whole library.
  const title = useLocalSearchParams<{ title?: string }>().title || WHOLE_LIBRARY;
  const shared = useThemedStyles(listStyles);
  const [query, setQuery] = useState('');
  const [format, setFormat] = useState<(typeof formats)[number]['id']>('all');

  // Memoised by title, so `useReadingResource` is handed a new loader only when another collection
  // is asked for, not on every keystroke in the search field.
  const loader = useCallback(() => readingRepository.getCollection(title), [title]);
  const collection = useReadingResource(loader);
  // The first entry stands for the collection: it gives the cover and the category id for the
  // search. It is undefined while nothing is loaded and for an empty collection, and then no cover
  // is drawn.
  const first = collection.data?.[0];
  // The whole library is searched without a category. Otherwise the category comes from the first
  // entry, because the address carries only a title.
  const search = useContentSearch(query, title === WHOLE_LIBRARY ? undefined : first?.categoryId);
  const searching = query.trim() !== '';
  // Taking all three from one source keeps them in step: during a search, retry repeats the search
  // and not the loading of the collection.
  const { loading, error, retry } = searching ? search : collection;
  const found = searching ? search.data?.entries : collection.data;
  // Undefined means there is no answer yet or it failed; an empty array means the answer came and
  // held nothing. The count appears only with an answer, and the empty state uses the same
  // difference to choose its texts.
  const shown = loading || error || !found ? undefined : found;
  // With 5 entries shown, 2 of them videos, 'all' keeps 5 rows and 'video' keeps 2, and the count
  // follows. Without an answer the list gets no rows, which makes `FlatList` draw its empty
  // component.
  const rows = shown?.filter((entry) => format === 'all' || entry.format === format) ?? [];
  // Asks the collection and not the search results, so the filter does not come and go as the
  // query changes.
  const hasVideos = collection.data?.some((entry) => entry.format === 'video');

  return (
    <JournalFrame>
      <ReadingHeader
        title="کتابخانه کلوا"
        actions={
          <ReadingIconButton
            icon="bookmark"
            label="ذخیره‌شده‌ها"
            onPress={() => router.push('/(app)/bookmarks')}
          />
        }
      />
      <FlatList
        data={rows}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ReadingRow item={item} />}
        initialNumToRender={6}
        maxToRenderPerBatch={6}
        windowSize={5}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={shared.page}
        ListHeaderComponent={
          <>
            {!searching && (
              <>
                <AppText role="heading" weight="bold" style={shared.title}>
                  {title}
                </AppText>
                <AppText style={shared.detail}>مقاله‌ها و محتوای آموزشی این مجموعه</AppText>
                {first && <ReadingCover item={first} style={styles.cover} />}
              </>
            )}
            <View style={shared.controls}>
              <ReadingSearch label="جست‌وجو در این مجموعه" query={query} onChange={setQuery} />
              {hasVideos && (
                <ReadingFilters options={formats} selected={format} onSelect={setFormat} />
              )}
              {shown && (
                <AppText style={shared.caption}>{`${toUiCount(rows.length)} مطلب`}</AppText>
              )}
            </View>
          </>
        }
        ListEmptyComponent={
          query || !shown ? (
            <ReadingState
              loading={loading}
              error={error}
              onRetry={retry}
              errorDetail={query ? notSearched : undefined}
              detail={`عبارت دیگری را جست‌وجو کن. ${inAnEmergency}`}
            />
          ) : (
            <ReadingState
              title="هنوز مطلبی در این بخش نیست"
              detail="می‌توانی دستهٔ دیگری را انتخاب کنی."
            />
          )
        }
      />
    </JournalFrame>
  );
}

const styles = StyleSheet.create({
  cover: { height: 140, marginTop: spacing.lg, borderRadius: radius.md },
});
