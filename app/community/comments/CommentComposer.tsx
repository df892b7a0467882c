/*
 * Lets her write a comment or an answer and sends it. The text belongs to the parent: each
 * keystroke goes up through onWrite and comes back as text, so a draft outlives this component.
 * After a successful request onPosted hands over the stored record, and the parent clears the
 * draft and moves the composer. Below the field stands the name and avatar she will appear with.
 */
import type { ArticleCommentRecord } from 'domain/api/community';
import { commentBodyLimits } from 'domain/community';
import { fitsLength } from 'domain/lengths';
import { router } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { useAction } from '@/core/loading/useAction';
import { AppText } from '@/core/widgets/AppText';
import { ReadingButton } from '@/core/widgets/buttons/ReadingButton';
import { UnderlinedLink } from '@/core/widgets/buttons/UnderlinedLink';
import { LengthCounter } from '@/core/widgets/inputs/LengthCounter';
import { TextField } from '@/core/widgets/inputs/TextField';
import { AvatarBubble } from '../AvatarBubble';
import { useCommunityProfile } from '../communityProfileStore';
import { communityRepository } from '../communityRepository';
import { commentAuthor } from './commentThreads';
import { sendError } from './sendError';

/**
 * The callbacks split the work: onWrite keeps the draft, onCancel gives up an answer, and onPosted
 * receives the record the repository returned, not the text she typed.
 */
type Props = {
  articleId: string;
  /** The comment that she answers; none for a new thread. */
  answered: ArticleCommentRecord | undefined;
  text: string;
  onWrite: (text: string) => void;
  onCancel: () => void;
  onPosted: (comment: ArticleCommentRecord) => void;
};

export function CommentComposer({ articleId, answered, text, onWrite, onCancel, onPosted }: Props) {
  const styles = useThemedStyles(sheet);
  const { busy, failure, failed, run } = useAction();
  // Undefined for a new thread, which also hides the row with the cancel link and lets the label
  // fall back to the general one.
  const answering = answered && `پاسخ به ${commentAuthor(answered).name}`;
  const label = answering ?? 'نظرت را بنویس';

  const send = () =>
    run(async () => {
      const replyToId = answered?.id;
      // onPosted runs after the request has succeeded. If it fails, the error is shown below the
      // button and the text is untouched, ready to be sent again. Without an answered comment
      // replyToId is undefined, which starts a new thread.
      onPosted(await communityRepository.addComment(articleId, { body: text, replyToId }));
    });

  // The field is locked while sending, so nothing typed meanwhile can be lost when the parent
  // empties the draft. The button also waits until the text fits the limits.
  return (
    <View style={styles.composer}>
      {answering && (
        <View style={styles.row}>
          <AppText weight="semibold" style={styles.grow}>
            {answering}
          </AppText>
          <UnderlinedLink
            label="انصراف"
            spoken="انصراف از پاسخ"
            onPress={onCancel}
            style={styles.link}
          />
        </View>
      )}
      <TextField
        message
        label={label}
        placeholder={label}
        value={text}
        onChangeText={onWrite}
        editable={!busy}
        maxLength={commentBodyLimits.max}
        autoFocus={Boolean(answered)}
        style={styles.input}
      />
      <LengthCounter length={text.length} max={commentBodyLimits.max} />
      <Signature />
      <ReadingButton
        label={busy ? 'در حال فرستادن' : answered ? 'فرستادن پاسخ' : 'فرستادن نظر'}
        disabled={busy || !fitsLength(text, commentBodyLimits)}
        onPress={send}
      />
      <View aria-live="polite">
        {failed && <AppText style={styles.error}>{sendError(failure)}</AppText>}
      </View>
    </View>
  );
}

/** Under which name it will stand. */
function Signature() {
  const styles = useThemedStyles(sheet);
  // Name and avatar are read from the app store, while the progress of loading them is kept in the
  // profile store.
  const { name, glyph, color } = useAppStore(({ socialProfile }) => socialProfile);
  useEffect(() => {
    const { status, load } = useCommunityProfile.getState();
    // A composer is mounted for each comment she answers. Checking for idle keeps those mounts
    // from starting a load that has already begun or finished. getState reads the store without
    // subscribing, as the status is not shown.
    if (status === 'idle') load();
  }, []);
  return (
    <View style={styles.row}>
      <AvatarBubble glyph={glyph} color={color} size={28} />
      <AppText style={[styles.grow, styles.muted]}>{`با نام «${name}» فرستاده می‌شود`}</AppText>
      {features.communityProfile && (
        <UnderlinedLink
          label="تغییر"
          spoken="تغییر نام و آواتار"
          onPress={() => router.push('/(app)/community-profile')}
          style={styles.link}
        />
      )}
    </View>
  );
}

const sheet = ({ home, danger }: Palette) =>
  StyleSheet.create({
    composer: { gap: spacing.sm },
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    grow: { ...readingTypography.body, flex: 1, color: home.ink },
    muted: { ...readingTypography.caption, color: home.muted },
    link: { minWidth: 44 },
    input: { minHeight: 104 },
    error: { ...readingTypography.body, color: danger },
  });
