import { StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import { JournalButton } from '@/core/journal/JournalButton';
import { Sheet } from '@/core/Sheet';
import { useThemedStyles } from '@/core/theme';
import { spacing } from '@/core/tokens';
import { assistantStyles } from '../kit/assistantStyles';
import { TextLink } from '../kit/TextLink';
import type { ChangeSheetProps } from './RenameSheet';
import { SheetError } from './SheetError';

type Props = ChangeSheetProps & { onDelete: () => void };

export function DeleteSheet({ busy, error, onDelete, onClose }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  return (
    <Sheet title="این گفت‌وگو حذف شود؟" onClose={onClose}>
      <View style={styles.content}>
        <AppText style={assistant.muted}>پیام‌ها و یادداشت این گفت‌وگو حذف می‌شوند.</AppText>
        <SheetError text={error} />
        <JournalButton label="حذف گفت‌وگو" busy={busy} onPress={onDelete} />
        <TextLink chevron={false} label="انصراف" onPress={onClose} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.md } });
