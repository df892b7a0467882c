/*
 * Gives a page, and a part that can be placed in other pages, for asking again for the account's
 * data. The account store supplies the error and the loading status, while the app store supplies
 * the hydrate call that the button runs.
 */
import { View } from 'react-native';
import { useAccountStore } from '@/core/account/accountStore';
import { useAppStore } from '@/core/account/appStore';
import { spacing } from '@/core/design/tokens';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalFrame } from '@/core/widgets/journal/JournalFrame';
import { StepTitle } from '../../kit/StepTitle';

/** Shown until the account's answers are there. */
export const AccountNotReady = () => (
  <JournalFrame>
    <AccountRetry waiting="برای ادامه، اطلاعات حساب باید دریافت شود." />
  </JournalFrame>
);

export function AccountRetry({ waiting }: { waiting: string }) {
  // A stored error takes the place of the waiting text, and the loading status keeps the button
  // busy.
  const { error, status } = useAccountStore();
  const hydrate = useAppStore((state) => state.hydrate);
  return (
    <>
      <StepTitle title="دریافت اطلاعات حساب" subtitle={error ?? waiting} />
      <View style={{ paddingHorizontal: spacing.xl, paddingVertical: spacing.lg }}>
        <JournalButton
          label="تلاش دوباره"
          busy={status === 'loading'}
          // The account store keeps the reason of a failure and shows it above.
          onPress={() => hydrate().catch(() => {})}
        />
      </View>
    </>
  );
}
