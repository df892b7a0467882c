/*
 * Loads the comments of an article page by page, merges them with what she has just posted, and
 * shows them as threads with one composer among them. The newest page comes from the loader, older
 * pages are added on request, and everything passes through upsertComment and commentThreads on
 * each render, so the threads are derived and never stored. The comment being answered decides
 * where the composer stands and which draft it shows. Drafts live here because the composer is
 * mounted anew whenever that place changes.
 */
import type { ArticleCommentRecord, CommentList } from 'domain/api/community';
import { toUiCount } from 'domain/digits';
import { useCallback, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { useAction } from '@/core/loading/useAction';
import { useReadingResource } from '@/core/loading/useReadingResource';
import { AppText } from '@/core/widgets/AppText';
import { ReadingButton } from '@/core/widgets/buttons/ReadingButton';
import { Icon } from '@/core/widgets/icons';
import { ReadingSection } from '@/core/widgets/ReadingSection';
import { communityRepository } from '../communityRepository';
import { CommentComposer } from './CommentComposer';
import { CommentItem } from './CommentItem';
import { type CommentThread, commentThreads, upsertComment } from './commentThreads';

/** What readers say about an article, and where she says something herself. */
export function ArticleComments({ articleId }: { articleId: string }) {
  const styles = useThemedStyles(sheet);
  // The loader keeps its identity until the article changes. A new function on every render would
  // look like a new resource to a hook that depends on it.
  const loader = useCallback(() => communityRepository.comments(articleId), [articleId]);
  const { data: newest, loading, error, retry } = useReadingResource(loader);
  const [older, setOlder] = useState<CommentList[]>([]);
  const { busy, failed, run } = useAction();
  const [posted, setPosted] = useState<ArticleCommentRecord[]>([]);
  const [answered, setAnswered] = useState<ArticleCommentRecord>();
  const [notice, setNotice] = useState('');
  /** What she has begun to write, by the comment that it answers: an answer in between drops none. */
  const [drafts, setDrafts] = useState<Record<string, string>>({});
  // The empty key belongs to the draft of a new thread; other keys are comment ids. So a
  // half-written comment is still there after she has answered somebody in between.
  const place = answered?.id ?? '';
  const write = (text: string) => setDrafts((others) => ({ ...others, [place]: text }));

  const pages = newest ? [newest, ...older] : [];
  // Posted comments come last, so they replace a fetched copy with the same id. The same merge
  // removes a comment that two pages both contain.
  const comments = [...pages.flatMap((page) => page.comments), ...posted].reduce(upsertComment, []);
  const threads = commentThreads(comments);
  // The cursor of the last page fetched. While there is one, older comments remain and a total
  // would be too low, so count is 0 and the title has no number. Once the last page is in, 20
  // approved comments on one page and 3 on the next give 23; pending ones are not counted.
  const before = pages.at(-1)?.nextBefore;
  const count = before ? 0 : comments.filter(({ status }) => status === 'approved').length;
  const readOlder = (cursor: string) =>
    run(async () => {
      const page = await communityRepository.comments(articleId, cursor);
      // The page is added after it has arrived. A failed request leaves the cursor as it was, and
      // the same button asks for that page again.
      setOlder((others) => [...others, page]);
    });

  const answer = (comment: ArticleCommentRecord) => {
    setNotice('');
    setAnswered(comment);
  };
  // The key mounts a fresh composer for each comment answered, so autofocus works again and an
  // earlier failure is not carried over. In both callbacks write still uses the place of this
  // render, so it empties the right draft although answered is reset next to it.
  const composer = (
    <CommentComposer
      key={answered?.id}
      articleId={articleId}
      answered={answered}
      text={drafts[place] ?? ''}
      onWrite={write}
      onCancel={() => {
        write('');
        setAnswered(undefined);
      }}
      onPosted={(comment) => {
        write('');
        setPosted((earlier) => upsertComment(earlier, comment));
        setAnswered(undefined);
        setNotice('فرستاده شد. بعد از بررسی برای بقیه نمایش داده می‌شود.');
      }}
    />
  );

  // The composer stands at the top for a new thread, or else inside the thread of the answered
  // comment. For a reply with parentId 'a' that is thread 'a', and for the comment 'a' itself,
  // which has no parentId, its own id is used. The live regions stay mounted while empty, so that
  // a screen reader notices text that appears in them.
  return (
    <View style={styles.section}>
      <ReadingSection title={count > 0 ? `نظرها (${toUiCount(count)})` : 'نظرها'} />
      <AppText style={styles.caption}>
        نظرها پیش از نمایش بررسی می‌شوند. شماره تماس یا جزئیات خصوصی سلامتت را اینجا ننویس. تجربهٔ
        دیگران جای نظر پزشک را نمی‌گیرد.
      </AppText>
      {!answered && composer}
      <View aria-live="polite">
        {notice !== '' && <AppText style={styles.notice}>{notice}</AppText>}
      </View>
      {before && (
        <View aria-live="polite" style={styles.section}>
          <ReadingButton
            label={busy ? 'دریافت نظرها' : 'نظرهای قدیمی‌تر'}
            disabled={busy}
            onPress={() => readOlder(before)}
          />
          {failed && <AppText style={styles.emptyText}>نظرها دریافت نشد.</AppText>}
        </View>
      )}
      {loading || error || threads.length === 0 ? (
        <NoComments loading={loading} error={error} onRetry={retry} />
      ) : (
        threads.map((thread) => (
          <Thread key={thread.top.id} thread={thread} onAnswer={answer}>
            {answered && (answered.parentId || answered.id) === thread.top.id && composer}
          </Thread>
        ))
      )}
    </View>
  );
}

type ThreadProps = {
  thread: CommentThread;
  onAnswer: (comment: ArticleCommentRecord) => void;
  /** Her answer to it, while she writes one. */
  children: React.ReactNode;
};

/**
 * Replies are on one level: an answer to a reply stands beside it, and CommentItem names whom it
 * addresses. Her composer comes last, where it is indented like a reply.
 */
function Thread({ thread: { top, replies }, onAnswer, children }: ThreadProps) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.thread}>
      <CommentItem comment={top} onAnswer={onAnswer} />
      {replies.map((reply) => (
        <View key={reply.id} style={styles.reply}>
          <CommentItem comment={reply} onAnswer={onAnswer} />
        </View>
      ))}
      {children && <View style={styles.reply}>{children}</View>}
    </View>
  );
}

type NoCommentsProps = { loading: boolean; error: boolean; onRetry: () => void };

/**
 * Loading wins over an error, and an error over the empty message. The retry button belongs to the
 * first page; failures with older pages are shown beside their own button.
 */
function NoComments({ loading, error, onRetry }: NoCommentsProps) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  if (loading)
    return <ActivityIndicator accessibilityLabel="دریافت نظرها" color={colors.home.accent} />;
  return (
    <View aria-live="polite" style={styles.empty}>
      {!error && <Icon name="community" size={30} color={colors.home.muted} />}
      <AppText style={styles.emptyText}>
        {error ? 'نظرها دریافت نشد.' : 'هنوز نظری برای این مقاله نمایش داده نشده.'}
      </AppText>
      {error && <ReadingButton label="تلاش دوباره" onPress={onRetry} />}
    </View>
  );
}

/**
 * Replies are set off by a line on the right, where Persian text begins.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    section: { gap: spacing.md },
    caption: { ...readingTypography.caption, color: home.muted },
    notice: { ...readingTypography.body, color: home.sageInk },
    thread: {
      gap: spacing.md,
      paddingTop: spacing.lg,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: home.line,
    },
    reply: {
      marginRight: spacing.md,
      paddingRight: spacing.md,
      borderRightWidth: 2,
      borderRightColor: home.line,
    },
    empty: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.lg },
    emptyText: { ...readingTypography.body, textAlign: 'center', color: home.muted },
  });
