import { type Href, router } from 'expo-router';
import { View } from 'react-native';
import { JournalButton } from '@/core/journal/JournalButton';
import { JournalCard } from '@/core/journal/JournalCard';
import { JournalPage } from '@/core/journal/JournalPage';
import { leaveScreen } from '@/core/leaveScreen';
import { GroupLabel } from '@/core/rows/GroupLabel';
import { useThemedStyles } from '@/core/theme';
import { AppearanceControl } from '@/settings/hub/AppearanceControl';
import { SignOutButton } from '@/settings/hub/SignOutButton';
import { partnerStyles } from './partnerStyles';

const pages: { label: string; href: Href }[] = [
  { label: 'حساب کاربری و روش‌های ورود', href: '/(app)/account' },
  { label: 'اطلاعات و تنظیمات اتصال', href: '/(app)/partner' },
  { label: 'مطالب اختصاصی همراه', href: '/(app)/partner-library' },
  { label: 'حریم خصوصی و حقوق داده', href: '/(app)/privacy' },
  { label: 'راهنما و پشتیبانی', href: '/(app)/support-home' },
];

export function CompanionSettings() {
  const text = useThemedStyles(partnerStyles);
  return (
    <JournalPage title="تنظیمات همراه" onClose={() => leaveScreen('/(app)/partner-home')}>
      <JournalCard>
        <View style={text.column}>
          {pages.map(({ label, href }) => (
            <JournalButton key={label} secondary label={label} onPress={() => router.push(href)} />
          ))}
        </View>
      </JournalCard>
      <GroupLabel title="ظاهر برنامه" />
      <AppearanceControl />
      <SignOutButton />
    </JournalPage>
  );
}
