/*
 * Shows the saved articles and community posts in one scrolling page, with a title search and,
 * where the community is switched on, a filter by kind. Articles come from the reading state,
 * which is refreshed on focus, while posts are picked out of the bookmarks in the app store. Both
 * lists pass through the same title test on every render, so the query and the kind are the only
 * state kept here. When nothing is left to show, the page tells a search without results apart
 * from an empty collection.
 */
import { matching } from 'domain/search';
import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import { useThemedStyles } from '@/core/design/theme';
import { features } from '@/core/features';
import { AppText } from '@/core/widgets/AppText';
import { ReadingButton } from '@/core/widgets/buttons/ReadingButton';
import { ReadingSearch } from '@/core/widgets/inputs/ReadingSearch';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { ReadingState } from '@/core/widgets/ReadingState';
import { useReadingState } from '../bookmarksStore';
import { ReadingFilters } from '../ReadingFilters';
import { ReadingHeader } from '../ReadingHeader';
import { ReadingRow } from '../ReadingRow';
import { listStyles } from './listStyles';
import { PostRow } from './PostRow';

/**
 * `as const` keeps the ids as literal types, and the `kind` state below takes its union from them,
 * so a new filter is added here first.
 */
const kinds = [
  { id: 'all', label: 'همه' },
  { id: 'article', label: 'مقاله‌ها' },
  { id: 'post', label: 'گفت‌وگوها' },
] as const;

/** Everything she saved: articles of the library and posts of the community. */
export function BookmarksScreen() {
  const styles = useThemedStyles(listStyles);
  const { entries, loaded, error, refresh } = useReadingState();
  const bookmarks = useAppStore((state) => state.bookmarks);
  const [query, setQuery] = useState('');
  const [kind, setKind] = useState<(typeof kinds)[number]['id']>('all');
  // Runs each time the screen gains focus, so coming back from an opened article refreshes the
  // list too. The callback has to be memoised: a new function on each render would start the
  // effect again each time.
  useFocusEffect(
    useCallback(() => {
      // The braces matter: whatever this callback returned would be taken by `useFocusEffect` as
      // its cleanup.
      refresh();
    }, [refresh]),
  );

  const isSearched = matching(query);
  const isFound = ({ title }: { title: string }) => isSearched(title);
  // Choosing one kind empties the other list instead of hiding it, so the sum of both lengths
  // decides whether the empty state appears. With 3 articles and 2 posts, 'post' gives 0 + 2.
  const articles = kind === 'post' ? [] : entries.filter(isFound);
  // Bookmarks can hold other kinds than posts, hence the test on `item.kind` before the title is
  // compared.
  const posts =
    kind === 'article' ? [] : bookmarks.filter((item) => item.kind === 'post' && isFound(item));

  return (
    <JournalFrame>
      <ReadingHeader title="کتابخانه کلوا" />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        {query.trim() === '' && (
          <>
            <AppText role="heading" weight="bold" style={styles.title}>
              ذخیره‌شده‌ها
            </AppText>
            <AppText style={styles.detail}>مطالبی که می‌خواهی دوباره به آن‌ها برگردی.</AppText>
          </>
        )}
        <View style={styles.controls}>
          <ReadingSearch label="جست‌وجو در ذخیره‌ها" query={query} onChange={setQuery} />
          {features.community && (
            <ReadingFilters options={kinds} selected={kind} onSelect={setKind} />
          )}
        </View>
        {!loaded || error ? (
          <ReadingState loading={!error} error={error} onRetry={refresh} />
        ) : (
          <>
            {articles.map((entry) => (
              <ReadingRow key={entry.id} item={entry} />
            ))}
            {posts.map((post) => (
              <PostRow key={post.id} post={post} />
            ))}
            {articles.length + posts.length === 0 && <NothingSaved searching={query !== ''} />}
          </>
        )}
      </ScrollView>
    </JournalFrame>
  );
}

function NothingSaved({ searching }: { searching: boolean }) {
  // A search without results gets the default texts of `ReadingState`; the button to the articles
  // is left for the case without a query.
  if (searching) return <ReadingState />;
  return (
    <>
      <ReadingState
        title="هنوز چیزی اینجا ذخیره نکرده‌ای"
        detail="نشان ذخیرهٔ کنار مطالب را بزن تا اینجا پیدایشان کنی."
      />
      <ReadingButton
        label="دیدن مطالب آموزشی"
        onPress={() => router.dismissTo('/(app)/(tabs)/insights')}
      />
    </>
  );
}
