import { type Href, router } from 'expo-router';
import { View } from 'react-native';
import { useThemedStyles } from '@/core/design/theme';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { ThemeChoice } from '@/settings/hub/ThemeChoice';
import { useSignOut } from '@/settings/hub/useSignOut';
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
  const { busy, signOut } = useSignOut();
  return (
    <JournalPage title="تنظیمات همراه" onClose={() => leaveScreen('/(app)/partner-home')}>
      <JournalCard>
        <View style={text.column}>
          {pages.map(({ label, href }) => (
            <JournalButton key={label} secondary label={label} onPress={() => router.push(href)} />
          ))}
        </View>
      </JournalCard>
      <JournalCard>
        <AppText role="heading" weight="semibold" style={text.body}>
          ظاهر برنامه
        </AppText>
        <ThemeChoice soft />
      </JournalCard>
      <JournalCard>
        <JournalButton secondary label="خروج از حساب" busy={busy} onPress={signOut} />
      </JournalCard>
    </JournalPage>
  );
}
