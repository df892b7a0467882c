/*
 * Lets her edit the prepared note and hand it to the platform's share function. The text lives in
 * this component's state alone, so closing it loses whatever wasn't shared.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { useEditorExit } from '@/core/navigation/useEditorExit';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalHeader } from '@/core/widgets/journal/JournalHeader';
import { shareText } from '@/platform/shareText';
import { assistantStyles } from '../kit/assistantStyles';
import { Failure } from '../kit/Failure';
import { NoteField } from '../kit/NoteField';

type Props = { prepared: string; onClose: () => void };

/** The note leaves the phone only to where she shares it. */
export function RecordsNote({ prepared, onClose }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  const [text, setText] = useState(prepared);
  // The text last shared successfully, starting with the draft.
  const [shared, setShared] = useState(prepared);
  const [failed, setFailed] = useState(false);
  // A ref changes at once, while state would show only after the next render, so a second tap
  // during sharing is turned away.
  const sharing = useRef(false);
  // The flag is true only for text that differs from both the draft and the last shared version;
  // an edit that was shared or undone can be left freely.
  const exit = useEditorExit(text !== prepared && text !== shared, onClose);

  const share = async () => {
    if (sharing.current) return;
    sharing.current = true;
    setFailed(false);
    // Both outcomes are handled here, so the lock below is released after a failure too.
    // `setShared` gets the text as it was when she pressed, and anything typed meanwhile still
    // counts as unshared.
    await shareText(text).then(
      () => setShared(text),
      () => setFailed(true),
    );
    sharing.current = false;
  };

  return (
    <>
      <JournalHeader title="یادداشت ویزیت" onClose={exit} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AppText style={assistant.muted}>
          پیش‌نویس را مرور و ویرایش کن. این صفحه یادداشت را ذخیره نمی‌کند؛ با «اشتراک‌گذاری» می‌توانی
          مقصد آن را انتخاب کنی.
        </AppText>
        <NoteField
          label="ویرایش خلاصه ثبت‌ها برای ویزیت"
          minHeight={360}
          value={text}
          onChange={setText}
        />
        {failed && <Failure text="اشتراک‌گذاری انجام نشد. دوباره تلاش کن." />}
        <JournalButton label="اشتراک‌گذاری یادداشت" disabled={text.trim() === ''} onPress={share} />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg, padding: spacing.xl, paddingBottom: spacing.xxl },
});
