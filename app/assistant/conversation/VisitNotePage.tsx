/*
 * Lets her read and edit the note for a visit, and stores it when she confirms. The text is a
 * local draft that starts from the given note; saving sends it through the conversation's run and
 * closes the page on success. In a temporary conversation there is no saving, just the way back
 * and the advice to copy the text.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { useEditorExit } from '@/core/navigation/useEditorExit';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Icon } from '@/core/widgets/icons';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { assistantStyles } from '../kit/assistantStyles';
import { assistantDate } from '../kit/days';
import { Failure } from '../kit/Failure';
import { NoteField } from '../kit/NoteField';
import type { VisitNote } from './savedNote';
import type { ShownConversation } from './useConversation';

/**
 * The note is the state at opening and serves as the measure for unsaved changes, so it should
 * stay the same while the page is open.
 */
type Props = { conversation: ShownConversation; note: VisitNote; onClose: () => void };

/** Lies over the conversation while she works on the note for her visit. */
export function VisitNotePage({ conversation, note, onClose }: Props) {
  const { home } = useTheme().colors;
  const assistant = useThemedStyles(assistantStyles);
  const styles = useThemedStyles(sheet);
  // The draft is separate from the note, so typing changes nothing in the conversation until it is
  // saved.
  const [text, setText] = useState(note.text);
  const { thread, temporary, busy, error, shown, run } = conversation;
  // Compared with the opening text, not with whether she typed: adding a word and removing it
  // again counts as unchanged. The header and the way back of a temporary conversation both leave
  // through this.
  const exit = useEditorExit(text !== note.text, onClose);
  // The first shown message dates the note; with none, the line on its origin stands without a
  // date.
  const [first] = shown;

  const save = async () => {
    // Without a thread there is no id to store the note under, so nothing is sent and the page
    // stays open.
    if (!thread) return;
    // Message and action together name the prepared note that this text belongs to, also when it
    // was saved before and is now changed.
    const { messageId, actionId } = note;
    const { id: threadId } = thread;
    // Calls onClose directly and not exit, since the draft still differs from the opening text
    // although it has just been stored. A failure leaves the page open with her text in it.
    if (await run({ kind: 'save_document', threadId, messageId, actionId, text })) onClose();
  };

  // The foot lies outside the scroll area, so its button stays in view however long the note is.
  // Saving is off for a text of spaces alone, so a note cannot be emptied from here.
  return (
    <View style={styles.fill}>
      <JournalHeader title="یادداشت ویزیت" onClose={exit} />
      <ScrollView
        style={styles.fill}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <AppText role="heading" weight="bold" style={assistant.hero}>
          برای ویزیت بعدی
        </AppText>
        <View style={styles.origin}>
          <Icon name="note" size={16} color={home.muted} />
          <AppText style={assistant.caption}>
            {first ? `از گفته‌های خودت · ${assistantDate(first.createdAt)}` : 'از گفته‌های خودت'}
          </AppText>
        </View>
        <View style={styles.rule} />
        <AppText style={assistant.caption}>سؤال‌ها و یادداشت‌ها</AppText>
        <NoteField
          label="ویرایش یادداشت ویزیت"
          minHeight={260}
          disabled={busy}
          value={text}
          onChange={setText}
        />
        <AppText style={assistant.caption}>
          {temporary
            ? 'یادداشت گفت‌وگوی موقت ذخیره نمی‌شود. اگر لازمش داری، متن را کپی کن.'
            : 'متن را هر طور لازم است تغییر بده. فقط با تأیید تو ذخیره می‌شود.'}
        </AppText>
        {error && <Failure text={error} />}
      </ScrollView>
      <View style={styles.foot}>
        {temporary ? (
          <JournalButton secondary label="برگشت به گفت‌وگو" onPress={exit} />
        ) : (
          <JournalButton
            label={note.saved ? 'ذخیره تغییرها' : 'ذخیره یادداشت'}
            busy={busy}
            disabled={text.trim() === ''}
            onPress={save}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The rule is an empty view whose hairline top border is the visible line; its margins come on top
 * of the gap between the parts.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    fill: { flex: 1 },
    content: { gap: spacing.sm, padding: spacing.xl },
    origin: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
    rule: {
      marginVertical: spacing.sm,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: home.line,
    },
    foot: { paddingHorizontal: spacing.xl, paddingVertical: spacing.md },
  });
