/*
 * Holds the draft of the name and the latest notice for the whole page, because the panel writes
 * them while the footer and the guard on leaving read them.
 */
import { useState } from 'react';
import { useAccountStore } from '@/core/account/accountStore';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { useEditorExit } from '@/core/navigation/useEditorExit';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { GroupLabel } from '@/core/widgets/rows/GroupLabel';
import { PersonalHero } from '@/core/widgets/rows/PersonalHero';
import { StatusLine } from '@/core/widgets/rows/StatusLine';
import { AccountPanel } from './AccountPanel';

export function AccountScreen() {
  const { account, error } = useAccountStore();
  const [notice, setNotice] = useState('');
  /** Nothing while her name stands as it is stored. */
  const [typedName, setTypedName] = useState<string>();
  // Compares as the save button does: with `abc` stored, `abc ` is no unsaved change, but an
  // emptied field is one. While no account is loaded, any draft counts as unsaved.
  const leave = useEditorExit(
    typedName !== undefined && typedName.trim() !== account?.profile.displayName,
    leaveScreen,
  );
  // The footer stays empty without an account, since the panel then shows the store's error
  // itself. Otherwise a notice goes before an error.
  return (
    <JournalPage
      title="حساب کاربری"
      onClose={leave}
      footer={<StatusLine text={account && (notice || error)} />}
    >
      <PersonalHero
        eyebrow="حساب کلوا"
        title="حساب و دسترسی تو"
        description="وضعیت اتصال حساب، مشخصات و انتخاب‌هایت را اینجا ببین."
        icon="profile"
      />
      <GroupLabel title="مدیریت حساب" />
      <AccountPanel typedName={typedName} onTypeName={setTypedName} onNotice={setNotice} />
      <JournalNotice>ثبت‌ها را می‌توانی در حساب خودت مرور و اصلاح کنی.</JournalNotice>
    </JournalPage>
  );
}
