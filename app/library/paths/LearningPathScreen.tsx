/*
 * Shows one learning path, found by the `id` in the address among all the paths: its guide, a
 * button to the next lesson, the list of lessons and, if it has one, a closing question. Paths and
 * reading history load separately, and the page appears as soon as the path is known. The parts
 * that depend on the history then show its loading or error in their own place. Progress is worked
 * out anew from the path and the history wherever it is needed, so no part keeps a copy.
 */
import type { HistoryItem } from 'domain/api/reading';
import { router, useLocalSearchParams } from 'expo-router';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { type ResourceState, useReadingResource } from '@/core/loading/useReadingResource';
import { AppText } from '@/core/widgets/AppText';
import { ReadingButton } from '@/core/widgets/buttons/ReadingButton';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { Progress } from '@/core/widgets/Progress';
import { ReadingSection } from '@/core/widgets/ReadingSection';
import { ReadingState } from '@/core/widgets/ReadingState';
import { listStyles } from '../lists/listStyles';
import { ReadingCover } from '../ReadingCover';
import { ReadingHeader } from '../ReadingHeader';
import { readingRepository } from '../readingRepository';
import { useLearningHistory } from '../useLearningHistory';
import { LessonRow } from './LessonRow';
import { finishedIds, type LearningPath, pathProgress } from './learningPaths';
import { lessonAddress } from './openPath';
import { PathCheck } from './PathCheck';
import { PathGuide } from './PathGuide';

export function LearningPathScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const shared = useThemedStyles(listStyles);
  // The method is passed as it is, so its reference does not change between renders. It is also
  // detached from its object and must not depend on `this`.
  const { data, loading, error, retry } = useReadingResource(readingRepository.getLearningPaths);
  const history = useLearningHistory();
  // Undefined while the paths load, after a failure, and when no path has this id. `ReadingState`
  // covers all three; its title and detail here are worded for the last.
  const path = data?.find((candidate) => candidate.id === id);
  return (
    <JournalFrame>
      <ReadingHeader title="مسیر یادگیری" />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={shared.page}>
        {path ? (
          <PathPage path={path} history={history} />
        ) : (
          <ReadingState
            loading={loading}
            error={error}
            onRetry={retry}
            title="این مسیر در دسترس نیست"
            detail="از صفحه آموزش مسیر دیگری انتخاب کن."
          />
        )}
      </ScrollView>
    </JournalFrame>
  );
}

/**
 * The whole resource state is passed, not just its data, so the page can offer a retry for the
 * history alone.
 */
type PageProps = { path: LearningPath; history: ResourceState<HistoryItem[]> };

function PathPage({ path, history }: PageProps) {
  const shared = useThemedStyles(listStyles);
  const { lessons, guide } = path;
  // Until the history arrives, the lessons are listed as if nothing had been read. The next-lesson
  // button and the count wait for the real data, so they never show a figure based on this empty
  // list.
  const read = history.data ?? [];
  const finished = finishedIds(read);
  // Rows are marked by comparing `lesson === next`, so `next` has to be the very object from
  // `path.lessons`, not a copy of it.
  const { next } = pathProgress(path, read);
  return (
    <>
      <ReadingCover item={lessons[0]} style={styles.cover} />
      <AppText style={[shared.caption, styles.kind]}>
        {`مسیر آموزشی · ${lessons[0].category}`}
      </AppText>
      <AppText role="heading" weight="bold" style={shared.title}>
        {path.title}
      </AppText>
      <AppText style={shared.detail}>{path.description}</AppText>
      <PathGuide path={path} />
      {history.data ? (
        <NextLesson path={path} history={history.data} />
      ) : (
        <ReadingState loading={history.loading} error={history.error} onRetry={history.retry} />
      )}
      <ReadingSection title="درس‌های این مسیر" />
      {history.data && <LessonCount path={path} history={history.data} />}
      {lessons.map((lesson, index) => (
        <LessonRow
          key={lesson.id}
          lesson={lesson}
          number={index + 1}
          read={finished.has(lesson.id)}
          isNext={lesson === next}
          onOpen={() => router.push(lessonAddress(path, lesson))}
        />
      ))}
      {guide.check && <PathCheck check={guide.check} />}
    </>
  );
}

type ReadProps = { path: LearningPath; history: HistoryItem[] };

/**
 * Offers the lesson to go on with. When `pathProgress` finds no next lesson, the button invites
 * her to review the first one instead.
 */
function NextLesson({ path, history }: ReadProps) {
  const { next, started } = pathProgress(path, history);
  // The fallback keeps the button useful when nothing is next; it needs a path with at least one
  // lesson.
  const lesson = next ?? path.lessons[0];
  // Used in the label only when there is a next lesson. If that is at index 2 and the path was
  // started, the label says to continue from lesson 3.
  const lead = started ? 'ادامه از' : 'شروع';
  return (
    <ReadingButton
      label={next ? `${lead} درس ${path.lessons.indexOf(next) + 1}` : 'مرور درس اول'}
      onPress={() => router.push(lessonAddress(path, lesson))}
    />
  );
}

/**
 * Gives the same progress twice, as a count of lessons in words and as a share for the bar; both
 * come from one `pathProgress` call, so they agree.
 */
function LessonCount({ path, history }: ReadProps) {
  const { colors } = useTheme();
  const own = useThemedStyles(sheet);
  const { completed, share } = pathProgress(path, history);
  return (
    <View style={styles.count}>
      <AppText
        style={own.caption}
      >{`${completed} درس از ${path.lessons.length} خوانده شده`}</AppText>
      <Progress value={share} label="درس‌های خوانده‌شده" color={colors.home.accent} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { aspectRatio: 1.75, borderRadius: radius.lg },
  kind: { marginTop: spacing.lg },
  count: { gap: spacing.xs, marginBottom: spacing.sm },
});

/**
 * Kept apart from the styles above because it needs the colours of the theme, which are known only
 * while rendering.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({ caption: { ...readingTypography.caption, color: colors.home.muted } });
