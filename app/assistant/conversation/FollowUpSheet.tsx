/*
 * Offers tomorrow, next week or no follow-up for a conversation, and hands the chosen moment to
 * the caller. Storing it, and closing the sheet afterwards, is the caller's work.
 */
import { useThemedStyles } from '@/core/design/theme';
import { AppText } from '@/core/widgets/AppText';
import { Sheet } from '@/core/widgets/sheets/Sheet';
import { assistantStyles } from '../kit/assistantStyles';
import { Failure } from '../kit/Failure';
import { SheetRow } from '../kit/SheetRow';
import type { ChangeSheetProps } from './RenameSheet';

/**
 * 24 × 60 × 60 × 1000 milliseconds.
 */
const DAY_MS = 86_400_000;

type Props = ChangeSheetProps & {
  followUpAt: string | null;
  /**
   * Gets an ISO moment in UTC, or null to take the follow-up away.
   */
  onChoose: (followUpAt: string | null) => void;
};

/** Puts the conversation on her list for another day. */
export function FollowUpSheet({ followUpAt, busy, error, onChoose, onClose }: Props) {
  const assistant = useThemedStyles(assistantStyles);
  // Returns a handler, so the clock is read at the tap and not at the render. The hour is kept: a
  // tap at 21:30 UTC with 1 gives 21:30 UTC on the next day.
  const inDays = (days: number) => () =>
    onChoose(new Date(Date.now() + days * DAY_MS).toISOString());
  return (
    <Sheet title="پیگیری گفت‌وگو" onClose={onClose}>
      <AppText style={assistant.muted}>
        پیگیری در فهرست دستیار کلوا دیده می‌شود و اعلانی بیرون از برنامه نمی‌فرستد.
      </AppText>
      <SheetRow icon="history" label="فردا" disabled={busy} onPress={inDays(1)} />
      <SheetRow icon="history" label="هفته بعد" disabled={busy} onPress={inDays(7)} />
      {followUpAt && (
        <SheetRow
          icon="clear"
          label="حذف زمان پیگیری"
          disabled={busy}
          onPress={() => onChoose(null)}
        />
      )}
      {error && <Failure text={error} />}
    </Sheet>
  );
}
