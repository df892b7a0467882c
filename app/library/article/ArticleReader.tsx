/*
 * Draws the whole reading page of one library entry, from the header and progress bar down to the
 * button that finishes it. The entry is loaded by `name`; its id and the scroll percent then go
 * into the reading record, which answers with its own state and with notices. Sharing writes to
 * the same notice state. If a lesson is found for the name and path, it changes the header, the
 * parts below the text and the place that finishing leads to.
 */
import { router, useNavigation } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ArticleComments } from '@/community/comments/ArticleComments';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { report } from '@/core/loading/report';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { Progress } from '@/core/widgets/Progress';
import { ReadingState } from '@/core/widgets/ReadingState';
import { markGuideTask } from '@/guide/guideStore';
import { shareText } from '@/platform/shareText';
import { lessonAddress, pathAddress } from '../paths/openPath';
import { ReadingCover } from '../ReadingCover';
import { ReadingHeader } from '../ReadingHeader';
import { readingRepository } from '../readingRepository';
import { useLearningHistory } from '../useLearningHistory';
import { ArticleFooter } from './ArticleFooter';
import { ArticleHead } from './ArticleHead';
import { ArticleSections } from './ArticleSections';
import { FinishBar } from './FinishBar';
import { PathLink } from './PathLink';
import { type ReaderNotice, ReaderNotices } from './ReaderNotices';
import { ReadingSettingsSheet } from './ReadingSettingsSheet';
import { RelatedArticles } from './RelatedArticles';
import { useLesson } from './useLesson';
import { useReadingPosition } from './useReadingPosition';
import { useReadingRecord } from './useReadingRecord';
import { VideoNotice } from './VideoNotice';

type Props = {
  /** The article's id or its title. */
  name: string;
  /**
   * Stands in for the entry's own title in the shared text until the entry has loaded.
   */
  title: string;
  /** The learning path that she reads it in. */
  pathId: string | undefined;
};

/**
 * The state in here belongs to one article on one path. The screen gives the reader a key made of
 * both, so another article mounts a new reader instead of inheriting the old notice or open sheet.
 */
export function ArticleReader({ name, title, pathId }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const navigation = useNavigation();
  // Stays the same function until `name` changes, so the renders that scrolling and notices cause
  // do not hand the loading hook a new loader.
  const loader = useCallback(() => readingRepository.getEntry(name), [name]);
  const { data: entry, loading, error, retry } = useReadingResource(loader);
  // Empty until the history has loaded, so an article finished on an earlier day counts as unread
  // for that moment.
  const { data: history = [] } = useLearningHistory();
  // Loads apart from the entry, with its own error and retry: the text can be read while the
  // lesson is still awaited or has failed. Only the finish button waits for it.
  const course = useLesson(name, pathId);
  const lesson = course.data;
  // Holds one notice at a time. Sharing and the reading record both set it, so the later one
  // replaces the earlier.
  const [notice, setNotice] = useState<ReaderNotice>();
  const [settingsOpen, setSettingsOpen] = useState(false);
  const { percent, onScroll } = useReadingPosition();
  // The id is undefined until the entry has loaded; the percent is passed anew on each render.
  const record = useReadingRecord({ articleId: entry?.id, percent, setNotice });
  // Either source is enough: the record of this visit, or a history item with the same id and a
  // progress of at least 100. An item at 99 still leaves the article unread.
  const read =
    record.finished || history.some(({ id, progress }) => id === entry?.id && progress >= 100);

  // Waits for the entry, so opening a page whose text never arrives does not mark the task.
  useEffect(() => {
    if (entry) markGuideTask('read-article');
  }, [entry]);

  // Handed down to the sections, whose table of contents scrolls this page.
  const page = useRef<ScrollView>(null);

  async function share() {
    // Takes away whatever notice is showing, so that an old failure is not taken for the result of
    // this attempt.
    setNotice(undefined);
    try {
      // Sharing works before the entry has loaded too, with the title from the route.
      await shareText(`کلوا: ${entry?.title ?? title}`);
    } catch (failure) {
      // Caught here because the button's press handler does not wait for the promise; a failure
      // would otherwise go unhandled and unseen.
      report(failure);
      setNotice('shareFailed');
    }
  }

  async function finish() {
    // Saving comes before leaving. If the record was not kept, she stays on the page; outside a
    // path she stays there in any case.
    const kept = await record.finish();
    // Whoever has left meanwhile is not led away from where she is.
    if (!kept || !lesson || !navigation.isFocused()) return;
    // `replace` puts the next lesson in the place of this one, so going back does not lead through
    // each lesson read. After the last lesson she returns to the page of the path.
    if (lesson.next) router.replace(lessonAddress(lesson.path, lesson.next));
    else router.dismissTo(pathAddress(lesson.path));
  }

  // The parts appear by what is known: without an entry the loading state stands in for the text,
  // sections and comments also need a body, and related articles show only while there is no
  // lesson. The bar takes a fraction, so 50 percent becomes 0.5. Notices and the finish bar stand
  // outside the scroll view and stay in sight.
  return (
    <JournalFrame>
      <ReadingHeader
        title={
          lesson
            ? `درس ${lesson.place} از ${lesson.path.lessons.length}`
            : entry?.format === 'video'
              ? 'پیش‌نمایش ویدیو'
              : 'مطالعه'
        }
        actions={
          <>
            <ReadingIconButton
              icon="textSize"
              label="تنظیمات مطالعه"
              onPress={() => setSettingsOpen(true)}
            />
            <ReadingIconButton icon="share" label="هم‌رسانی" onPress={share} />
          </>
        }
      />
      <Progress value={percent / 100} label="پیشرفت مطالعه" color={colors.home.accent} />
      <ScrollView
        ref={page}
        onScroll={onScroll}
        scrollEventThrottle={80}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.page}
      >
        {entry && <ReadingCover item={entry} style={styles.cover} />}
        {loading && <View style={[styles.cover, styles.awaited]} />}
        <ArticleHead entry={entry} title={title} />
        {lesson && <PathLink path={lesson.path} />}
        {!entry && (
          <ReadingState
            loading={loading}
            error={error}
            onRetry={retry}
            title="متن این مطلب هنوز آماده نیست"
            detail="فعلاً فقط عنوان این مطلب در کتابخانه قرار دارد."
          />
        )}
        {entry?.format === 'video' && <VideoNotice />}
        {entry?.body && <ArticleSections body={entry.body} page={page} />}
        {entry && features.assistant && (
          <JournalButton
            secondary
            label="پرسش درباره این مطلب از کلوا"
            onPress={() =>
              router.push({
                pathname: '/(app)/conversation',
                params: { entry: 'article', articleId: entry.id },
              })
            }
          />
        )}
        {entry && <ArticleFooter entry={entry} />}
        {course.error && <ReadingState error onRetry={course.retry} />}
        {entry && !lesson && <RelatedArticles entry={entry} />}
        {features.articleComments && entry?.body && <ArticleComments articleId={entry.id} />}
      </ScrollView>
      <ReaderNotices notice={notice} onReportAgain={record.reportAgain} />
      {entry && (
        <FinishBar
          entry={entry}
          saving={record.saving}
          read={read}
          lesson={lesson}
          waiting={course.loading || course.error}
          onFinish={finish}
        />
      )}
      {settingsOpen && <ReadingSettingsSheet onClose={() => setSettingsOpen(false)} />}
    </JournalFrame>
  );
}

/**
 * The cover's negative margin cancels the page's side padding, so the picture reaches the edges of
 * the column while the text stays inset. Its ratio fixes the height from the width: 600 wide is
 * 400 high, for the placeholder as for the picture.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    page: {
      width: '100%',
      maxWidth: 640,
      alignSelf: 'center',
      gap: spacing.lg,
      paddingHorizontal: spacing.xl,
      paddingBottom: spacing.xxl,
    },
    cover: { marginHorizontal: -spacing.xl, aspectRatio: 1.5 },
    /** Keeps the title where it will stand. */
    awaited: { backgroundColor: colors.home.lilacSoft },
  });
