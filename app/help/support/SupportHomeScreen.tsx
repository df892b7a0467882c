import { router } from 'expo-router';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { LinkRow } from '@/core/widgets/rows/LinkRow';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { useMayAsk } from '@/guide/openHelp';
import { faqCount } from '../faq/faqGroups';
import { HelpHero } from '../HelpHero';
import { inboxText, useSupportInbox } from './useSupportInbox';

export function SupportHomeScreen() {
  const { data } = useSupportInbox();
  const mayAsk = useMayAsk();
  return (
    <JournalPage title="پشتیبانی">
      <HelpHero
        icon="support"
        title="پشتیبانی کلوا"
        text="مشکل یا سؤالت را بنویس. جواب همین‌جا در اپ می‌آید."
      />
      <SettingsCard>
        {mayAsk && (
          <LinkRow
            icon="assistant"
            title="از دستیار کلوا بپرس"
            subtitle="موضوع «راهنمای کلوا» دربارهٔ کار با اپ جواب می‌دهد"
            divided
            onPress={() =>
              router.push({ pathname: '/(app)/conversation', params: { topic: 'app' } })
            }
          />
        )}
        <LinkRow
          icon="help"
          title="سؤالات متداول"
          subtitle={`${faqCount} سؤال پرتکرار با جواب کوتاه`}
          divided
          onPress={() => router.push('/(app)/faq')}
        />
        <LinkRow
          icon="edit"
          title="پیام به پشتیبانی"
          subtitle="موضوع را انتخاب کن و بنویس"
          divided
          onPress={() => router.push('/(app)/support-new')}
        />
        <LinkRow
          icon="empty"
          title="درخواست‌های من"
          subtitle={inboxText(data) ?? 'جواب پشتیبانی اینجا می‌آید'}
          badge={Boolean(data?.unread)}
          onPress={() => router.push('/(app)/support')}
        />
      </SettingsCard>
    </JournalPage>
  );
}
