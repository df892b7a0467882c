import { router } from 'expo-router';
import { useState } from 'react';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { LinkRow } from '@/core/widgets/rows/LinkRow';
import { SettingsCard } from '@/core/widgets/rows/SettingsCard';
import { SettingsNote } from '@/core/widgets/rows/SettingsNote';
import { SwitchRow } from '@/core/widgets/rows/SwitchRow';

const openArticle = (title: string) => () =>
  router.push({ pathname: '/(app)/article', params: { title } });

/** A preview, as it says itself: nothing reads these switches yet. */
export function AppSettingsScreen() {
  const [metric, setMetric] = useState(true);
  const [digits, setDigits] = useState(true);
  const [saturday, setSaturday] = useState(true);
  return (
    <JournalPage detail title="تنظیمات برنامه">
      <JournalIntro
        title="نمایش و اتصال‌ها"
        subtitle="گزینه‌های نمایش را مرور کن و وضعیت اتصال‌ها را ببین."
      />
      <SettingsNote>
        این کنترل‌ها پیش‌نمایش‌اند؛ تغییرشان فعلاً تنظیمات سراسری برنامه را عوض نمی‌کند.
      </SettingsNote>
      <SettingsCard>
        <LinkRow
          icon="info"
          title="منابع داده"
          subtitle="ببین هر داده از کجا خوانده می‌شود."
          divided
          onPress={openArticle('منابع داده')}
        />
        <LinkRow
          icon="watch"
          title="اتصال ساعت هوشمند"
          subtitle="اتصال ساعت هنوز فعال نیست."
          onPress={openArticle('اتصال ساعت هوشمند')}
        />
      </SettingsCard>
      <SettingsCard>
        <SwitchRow
          title="سیستم متریک"
          subtitle="کیلوگرم و سانتی‌متر"
          value={metric}
          divided
          onChange={setMetric}
        />
        <SwitchRow
          icon="digits"
          title="نمایش اعداد فارسی"
          value={digits}
          divided
          onChange={setDigits}
        />
        <SwitchRow
          icon="calendar"
          title="شروع هفته از شنبه"
          value={saturday}
          onChange={setSaturday}
        />
      </SettingsCard>
    </JournalPage>
  );
}
