/*
 * Explains in a sheet which information an answer drew on, with a way to manage the assistant's
 * memory. The wording follows from the message alone, and a temporary conversation adds a row
 * saying that memory is not used there.
 */
import type { AssistantMessage } from 'domain/api/assistant';
import { router } from 'expo-router';
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { Sheet } from '@/core/widgets/sheets/Sheet';
import { assistantStyles } from '../kit/assistantStyles';
import { ListRow } from '../kit/ListRow';

type Props = { message: AssistantMessage; temporary: boolean; onClose: () => void };

/** What an answer rests on. */
export function UsedInformation({ message, temporary, onClose }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  const { contextUsed = [], kind } = message;
  // Listed items come before the kind: a reference answer with two of them gets the first text and
  // two rows. Without items, reference has its own text, and other kinds, or none, share the last
  // one.
  return (
    <Sheet title="اطلاعات استفاده‌شده" onClose={onClose}>
      <AppText style={assistant.muted}>
        {contextUsed.length > 0
          ? 'این پاسخ از پیام‌های همین گفت‌وگو و این موارد استفاده کرده است:'
          : kind === 'reference'
            ? 'متن از منابع نمایش‌داده‌شده زیر پاسخ آمده است. ثبت‌های سلامت در این پاسخ استفاده نشده‌اند.'
            : 'پیام‌های همین گفت‌وگو و منابع زیر پاسخ، در صورت وجود، استفاده شده‌اند. ثبت‌های سلامت خودکار وارد گفت‌وگو نمی‌شوند.'}
      </AppText>
      {contextUsed.map((name) => (
        <ListRow key={name} divided title={name} />
      ))}
      {temporary && (
        <ListRow divided title="حافظه دستیار" detail="در گفت‌وگوی موقت استفاده نمی‌شود" />
      )}
      <ListRow
        title="مدیریت حافظه"
        detail="مشاهده، اصلاح و حذف"
        onPress={() => {
          // Closed before leaving, so that the sheet is not still open when she returns from the
          // settings.
          onClose();
          router.push('/(app)/assistant-settings');
        }}
      />
    </Sheet>
  );
}
