import { useState } from 'react';
import { useAccountStore } from '@/core/accountStore';
import { JournalNotice } from '@/core/journal/JournalNotice';
import { JournalPage } from '@/core/journal/JournalPage';
import { leaveScreen } from '@/core/leaveScreen';
import { GroupLabel } from '@/core/rows/GroupLabel';
import { PersonalHero } from '@/core/rows/PersonalHero';
import { StatusLine } from '@/core/rows/StatusLine';
import { useEditorExit } from '@/core/useEditorExit';
import { AccountPanel } from './AccountPanel';

export function AccountScreen() {
  const { account, error } = useAccountStore();
  const [notice, setNotice] = useState('');
  /** Nothing while her name stands as it is stored. */
  const [typedName, setTypedName] = useState<string>();
  const leave = useEditorExit(
    typedName !== undefined && typedName.trim() !== account?.profile.displayName,
    leaveScreen,
  );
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
