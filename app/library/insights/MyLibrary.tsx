import type { ReadingEntry } from 'domain/api/content';
import { router } from 'expo-router';
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { ReadingButton } from '@/core/widgets/buttons/ReadingButton';
import { ReadingSection } from '@/core/widgets/ReadingSection';
import { ReadingState } from '@/core/widgets/ReadingState';
import { useReadingState } from '../bookmarksStore';
import { listStyles } from '../lists/listStyles';
import { finishedIds, pathProgress } from '../paths/learningPaths';
import { PathCards } from '../paths/PathCards';
import { ReadingFilters } from '../ReadingFilters';
import { ReadingRows } from '../ReadingRows';
import { TabIntro } from './TabIntro';
import type { Education } from './useEducation';

const shelves = [
  { id: 'saved', label: 'ذخیره‌شده‌ها' },
  { id: 'reading', label: 'در حال مطالعه' },
  { id: 'finished', label: 'خوانده‌شده‌ها' },
  { id: 'paths', label: 'مسیرهای من' },
] as const;
export type Shelf = (typeof shelves)[number]['id'];

type Props = Education & {
  shelf: Shelf;
  onShelf: (shelf: Shelf) => void;
  onPaths: () => void;
  onDiscover: () => void;
};

/** What she saved, reads and has read. */
export function MyLibrary({ paths, history, shelf, onShelf, onPaths, onDiscover }: Props) {
  const styles = useThemedStyles(listStyles);
  const saved = useReadingState();
  const read = history.data ?? [];
  const finished = finishedIds(read);
  const listProps = { finished, onDiscover };

  function shownList() {
    if (shelf === 'saved') {
      if (!saved.loaded || saved.error)
        return <ReadingState loading={!saved.error} error={saved.error} onRetry={saved.refresh} />;
      return (
        <Articles
          {...listProps}
          entries={saved.entries}
          emptyTitle="هنوز چیزی ذخیره نکرده‌ای"
          emptyDetail="نشان ذخیرهٔ کنار مقاله‌ها را بزن تا اینجا نگه‌شان داری."
        />
      );
    }
    if (!history.data) return <ReadingState {...history} onRetry={history.retry} />;
    if (shelf === 'paths')
      return <StartedPaths paths={paths} history={history} onPaths={onPaths} />;
    return (
      <Articles
        {...listProps}
        entries={read.filter(({ id }) => finished.has(id) === (shelf === 'finished'))}
        emptyTitle="هنوز مطلبی در این فهرست نیست"
        emptyDetail="با خواندن مقاله‌ها، این فهرست کامل می‌شود."
      />
    );
  }

  return (
    <>
      <TabIntro
        title="خواندنی‌های خودت"
        detail="مطالبی که نگه داشته‌ای، از همین‌جا ادامه پیدا می‌کنند."
      />
      <View style={styles.filters}>
        <ReadingFilters options={shelves} selected={shelf} onSelect={onShelf} />
      </View>
      {shownList()}
      <ReadingSection
        title="سابقهٔ مطالعه"
        action={{ label: 'مدیریت سابقه', onPress: () => router.push('/(app)/reading-history') }}
      />
    </>
  );
}

type ArticlesProps = {
  entries: ReadingEntry[];
  finished: ReadonlySet<string>;
  emptyTitle: string;
  emptyDetail: string;
  onDiscover: () => void;
};

function Articles({ entries, finished, emptyTitle, emptyDetail, onDiscover }: ArticlesProps) {
  const styles = useThemedStyles(listStyles);
  if (entries.length === 0)
    return (
      <>
        <ReadingState title={emptyTitle} detail={emptyDetail} />
        <ReadingButton label="پیدا کردن خواندنی‌ها" onPress={onDiscover} />
      </>
    );
  return (
    <>
      <AppText style={styles.caption}>{`${entries.length} مقاله`}</AppText>
      <ReadingRows entries={entries} finished={finished} />
    </>
  );
}

type PathsProps = Pick<Education, 'paths' | 'history'> & { onPaths: () => void };

function StartedPaths({ paths, history, onPaths }: PathsProps) {
  if (!paths.data) return <ReadingState {...paths} onRetry={paths.retry} />;
  const read = history.data ?? [];
  const started = paths.data.filter((path) => pathProgress(path, read).started);
  if (started.length > 0) return <PathCards paths={started} history={read} />;
  return (
    <>
      <ReadingState
        title="هنوز مسیری را شروع نکرده‌ای"
        detail="یک موضوع را انتخاب کن و از اولین درس شروع کن."
      />
      <ReadingButton label="دیدن مسیرها" onPress={onPaths} />
    </>
  );
}
