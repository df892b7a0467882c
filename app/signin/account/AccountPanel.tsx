/*
 * Loads the account when it appears and shows how far that got: checking, signed out, not
 * received, or the account with its name and sign-in methods. The name's draft and the notices
 * only pass through here, between the page and the parts that change them.
 */
import { useEffect, useState } from 'react';
import { useAccountStore } from '@/core/account/accountStore';
import { AppText } from '@/core/widgets/AppText';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { AccountName } from './AccountName';
import { SignInMethods } from './SignInMethods';

type Props = {
  typedName: string | undefined;
  onTypeName: (name: string | undefined) => void;
  /** Is told how each change ended, as far as the store does not say it. */
  onNotice: (notice: string) => void;
};

export function AccountPanel({ typedName, onTypeName, onNotice }: Props) {
  const { connected, healthAvailable, account, status, error } = useAccountStore();
  // True until the first load ends, well or badly. An account already in the store is shown
  // meanwhile, without the line about checking.
  const [firstLoad, setFirstLoad] = useState(true);

  useEffect(() => {
    // Keeps a load that ends after the panel is gone from setting its state.
    let gone = false;
    const ended = () => gone || setFirstLoad(false);
    // The store keeps the message of a failed load.
    useAccountStore.getState().load().then(ended, ended);
    return () => {
      gone = true;
    };
  }, []);

  // Stands before the test of `connected`, so that she is not told to sign in while the first
  // check is still running.
  if (firstLoad && !account) return <JournalNotice>در حال بررسی اتصال حساب…</JournalNotice>;
  if (!connected) return <JournalNotice>برای دریافت و ذخیره اطلاعات وارد حسابت شو.</JournalNotice>;
  if (!account)
    return (
      <JournalCard>
        <AppText>
          {status === 'loading' ? 'در حال دریافت حساب…' : (error ?? 'حساب هنوز دریافت نشده است.')}
        </AppText>
      </JournalCard>
    );
  return (
    <>
      <JournalNotice>
        {healthAvailable
          ? 'حساب متصل است. تغییرات در حساب تو ذخیره می‌شوند.'
          : 'حساب متصل است. ذخیرهٔ پاسخ‌های سلامت روی این سرور فعال نیست؛ مشخصات حساب و تنظیمات قابل ذخیره‌اند.'}
      </JournalNotice>
      <AccountName
        saved={account.profile.displayName}
        typed={typedName}
        onType={onTypeName}
        onNotice={onNotice}
      />
      <SignInMethods identities={account.identities} onNotice={onNotice} />
    </>
  );
}
