import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useAccountStore } from '@/core/accountStore';
import { JournalFrame } from '@/core/journal/JournalFrame';
import { JournalHeader } from '@/core/journal/JournalHeader';
import { JournalNotice } from '@/core/journal/JournalNotice';
import { GroupLabel } from '@/settings/kit/GroupLabel';
import { PersonalHero } from '@/settings/kit/PersonalHero';
import { StatusLine } from '@/settings/kit/StatusLine';
import { AccountPanel } from './AccountPanel';

export function AccountScreen() {
  const { account, error } = useAccountStore();
  const [notice, setNotice] = useState('');
  return (
    <JournalFrame>
      <JournalHeader title="حساب کاربری" />
      <ScrollView keyboardShouldPersistTaps="handled">
        <PersonalHero
          eyebrow="حساب کلوا"
          title="حساب و دسترسی تو"
          description="وضعیت اتصال حساب، مشخصات و انتخاب‌هایت را اینجا ببین."
          icon="profile"
        />
        <GroupLabel title="مدیریت حساب" />
        <AccountPanel onNotice={setNotice} />
        <JournalNotice>ثبت‌ها را می‌توانی در حساب خودت مرور و اصلاح کنی.</JournalNotice>
      </ScrollView>
      <StatusLine text={account && (error ?? notice)} />
    </JournalFrame>
  );
}
