/*
 * Shows one comment with its writer, date, text and, where it applies, its review state and a link
 * to answer it. It is used alike for the top of a thread and for replies, and passes the whole
 * record to onAnswer, since the parent needs its id, parentId and writer.
 */
import type { ArticleCommentRecord } from 'domain/api/community';
import { defaultCommunityProfile } from 'domain/community';
import { formatJalali } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { UnderlinedLink } from '@/core/widgets/buttons/UnderlinedLink';
import { Pill } from '@/core/widgets/Pill';
import { AvatarBubble } from '../AvatarBubble';
import { commentAuthor } from './commentThreads';

type Props = {
  comment: ArticleCommentRecord;
  onAnswer: (comment: ArticleCommentRecord) => void;
};

export function CommentItem({ comment, onAnswer }: Props) {
  const { home } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  // Whom a reply addresses is named when that is not the top of its thread. With parentId 'a', a
  // replyToId of 'b' shows the line, while 'a' does not, because the indent under 'a' says it
  // already. A missing replyToName falls back to the default profile name.
  const { body, createdAt, status, parentId, replyToId, replyToName } = comment;
  const { name, glyph, color } = commentAuthor(comment);
  // An approved comment has no pill and is the only kind that can be answered; pending and
  // rejected ones carry a pill instead of the link.
  return (
    <View>
      <View style={styles.head}>
        <AvatarBubble glyph={glyph} color={color} size={28} />
        <AppText weight="semibold" style={styles.name}>
          {name}
        </AppText>
        <AppText style={styles.muted}>{formatJalali(new Date(createdAt))}</AppText>
        {status === 'pending' && (
          <Pill label="در انتظار بررسی" color={home.ink} background={home.accentSoft} />
        )}
        {status === 'rejected' && (
          <Pill label="منتشر نشد" color={home.muted} background={home.pressed} />
        )}
      </View>
      {replyToId && replyToId !== parentId && (
        <AppText style={styles.muted}>
          {`در پاسخ به ${replyToName ?? defaultCommunityProfile.name}`}
        </AppText>
      )}
      <AppText selectable style={styles.body}>
        {body}
      </AppText>
      {status === 'approved' && (
        <UnderlinedLink
          label="پاسخ"
          spoken={`پاسخ به ${name}`}
          onPress={() => onAnswer(comment)}
          style={styles.answer}
        />
      )}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      alignItems: 'center',
      columnGap: spacing.sm,
    },
    name: { ...readingTypography.body, flexShrink: 1, color: home.ink },
    muted: { ...readingTypography.caption, color: home.muted },
    body: { ...readingTypography.body, marginTop: spacing.xs, color: home.ink },
    answer: { minWidth: 44, alignSelf: 'flex-end', justifyContent: 'flex-start' },
  });
