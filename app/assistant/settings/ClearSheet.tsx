/*
 * Asks for confirmation before all assistant data is erased. It holds no state: the parent runs
 * the command through onClear, passes busy and error back in, and takes the sheet away when it
 * succeeded or she cancelled.
 */
import { StyleSheet, View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { Sheet } from '@/core/widgets/sheets/Sheet';
import { assistantStyles } from '../kit/assistantStyles';
import { Failure } from '../kit/Failure';

/**
 * An error of undefined or an empty string shows nothing. onClear returns nothing to this
 * component, so closing after success is up to the parent.
 */
type Props = { busy: boolean; error?: string; onClear: () => void; onClose: () => void };

export function ClearSheet({ busy, error, onClear, onClose }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  return (
    <Sheet title="پاک‌کردن داده‌های دستیار" onClose={onClose}>
      <View style={styles.content}>
        <AppText style={assistant.muted}>
          همه گفت‌وگوها، یادداشت‌ها و حافظه حذف و اجازه‌ها بازنشانی می‌شوند. این کار برگشت‌پذیر نیست.
        </AppText>
        {error && <Failure text={error} />}
        <JournalButton label="پاک‌کردن همه داده‌ها" busy={busy} onPress={onClear} />
        <JournalButton secondary label="انصراف" onPress={onClose} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.md } });
