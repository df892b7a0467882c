import { type Href, router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsCompanion } from '@/core/account/accountStore';
import { useAppStore } from '@/core/account/appStore';
import { spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { report } from '@/core/loading/report';
import { startFresh } from '@/core/navigation/startFresh';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { showDialog } from '@/platform/dialogs';
import { isRingingAnyway, useReminders } from '@/reminders/remindersStore';
import { dataRightsError } from './dataRightsError';
import { InfoCard } from './InfoCard';
import { type Result, ResultLine } from './ResultLine';

const deleted = [
  features.assistant
    ? 'تاریخ‌های پریود و پیش‌بینی‌ها، ثبت‌های روزانه مثل علائم و یادداشت، پاسخ‌های پروفایل سلامت و تاریخ تولد، و گفت‌وگوها و حافظهٔ دستیار کلوا.'
    : 'تاریخ‌های پریود و پیش‌بینی‌ها، ثبت‌های روزانه مثل علائم و یادداشت، و پاسخ‌های پروفایل سلامت و تاریخ تولد.',
  ...(features.partner ? ['اگر همراهی داری، اتصالتان هم قطع می‌شود.'] : []),
];

/** None of them goes by itself, and until her new setup is done she hardly gets to them. */
async function wantsSilence(): Promise<boolean> {
  if (!isRingingAnyway(useReminders.getState())) return false;
  const answer = await showDialog({
    title: 'یادآورها هم خاموش شوند؟',
    message:
      'یادآورهای قرص، مکمل و حال روز به داده‌های سلامتت وابسته نیستند و روی این گوشی می‌مانند.',
    buttons: [
      { label: 'خاموش شوند', value: 'silence' },
      { label: 'روشن بمانند', value: 'keep', style: 'cancel' },
    ],
  });
  return answer === 'silence';
}

export function DeleteHealthDataScreen() {
  const isCompanion = useIsCompanion();
  const [busy, setBusy] = useState(false);
  const [result, setResult] = useState<Result>();

  const ask = async () => {
    const answer = await showDialog({
      title: 'داده‌های سلامت پاک شوند؟',
      message: 'بعد از پاک شدن، راهی برای برگرداندن این ثبت‌ها نیست.',
      buttons: [
        { label: 'انصراف', value: 'keep', style: 'cancel' },
        { label: 'پاک شود', value: 'delete', style: 'destructive' },
      ],
    });
    if (answer !== 'delete') return;
    const isToBeSilent = await wantsSilence();
    setBusy(true);
    setResult(undefined);
    try {
      await useAppStore.getState().resetHealthData();
      if (isToBeSilent) await useReminders.getState().clear();
      startFresh('/');
    } catch (failure) {
      report(failure);
      setResult({ text: dataRightsError(failure), failed: true });
      setBusy(false);
    }
  };

  return (
    <JournalPage detail title="پاک کردن داده‌های سلامت">
      <InfoCard title="چه چیزهایی پاک می‌شود؟" paragraphs={deleted} />
      <InfoCard
        title="چه چیزهایی می‌ماند؟"
        paragraphs={[
          'حساب و روش ورود، نام، مقاله‌های ذخیره‌شده، نظرها و پیام‌های پشتیبانی. بعد از پاک شدن، سؤال‌های شروع کلوا را دوباره جواب می‌دهی.',
          ...(isCompanion
            ? []
            : [
                'مقاله‌هایی که خوانده‌ای هم در «سابقه مطالعه» می‌مانند.',
                'یادآورهای قرص، مکمل و حال روز هم، اگر روشن باشند، روی این گوشی ادامه می‌دهند؛ مگر اینکه موقع پاک کردن، خاموششان کنی.',
              ]),
        ]}
      >
        {!isCompanion && (
          <View style={styles.links}>
            <PageButton label="دیدن سابقه مطالعه" href="/(app)/reading-history" disabled={busy} />
            <PageButton label="دیدن یادآورها" href="/(app)/reminders" disabled={busy} />
          </View>
        )}
      </InfoCard>
      <InfoCard
        title="اول نسخه‌ای بگیر"
        paragraphs={['پاک شدن برگشت ندارد. اگر این ثبت‌ها را بعداً لازم داری، قبلش فایلشان را بگیر.']}
      >
        <View style={styles.links}>
          <PageButton label="درخواست اطلاعات" href="/(app)/data-export" disabled={busy} />
        </View>
      </InfoCard>
      <View style={styles.action}>
        <JournalButton label="پاک کردن داده‌های سلامت" busy={busy} onPress={ask} />
        <ResultLine result={result} />
      </View>
    </JournalPage>
  );
}

type PageButtonProps = { label: string; href: Href; disabled: boolean };

const PageButton = ({ label, href, disabled }: PageButtonProps) => (
  <JournalButton secondary label={label} disabled={disabled} onPress={() => router.push(href)} />
);

const styles = StyleSheet.create({
  links: { gap: spacing.sm, marginTop: spacing.md },
  action: { gap: spacing.md, padding: spacing.xl },
});
