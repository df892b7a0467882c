/*
 * Asks for a second yes before a conversation is deleted and says what goes with it. The deletion
 * itself belongs to the caller, which also supplies the busy state and the error shown here.
 */
import { StyleSheet, View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Sheet } from '@/core/widgets/sheets/Sheet';
import { assistantStyles } from '../kit/assistantStyles';
import { Failure } from '../kit/Failure';
import type { ChangeSheetProps } from './RenameSheet';

type Props = ChangeSheetProps & { onDelete: () => void };

export function DeleteSheet({ busy, error, onDelete, onClose }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  // Cancelling stays possible while busy, but it just closes the sheet: a deletion already sent is
  // not called back by it.
  return (
    <Sheet title="این گفت‌وگو حذف شود؟" onClose={onClose}>
      <View style={styles.content}>
        <AppText style={assistant.muted}>پیام‌ها و یادداشت این گفت‌وگو حذف می‌شوند.</AppText>
        {error && <Failure text={error} />}
        <JournalButton label="حذف گفت‌وگو" busy={busy} onPress={onDelete} />
        <JournalButton secondary label="انصراف" onPress={onClose} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.md } });
