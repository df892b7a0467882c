import { tehranDateKey } from 'domain/dateKeys';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { features } from '@/core/features';
import { report } from '@/core/loading/report';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { dataExportFileName, exportData } from './dataExport';
import { dataRightsError } from './dataRightsError';
import { InfoCard } from './InfoCard';
import { type Result, ResultLine } from './ResultLine';

const assistant = features.assistant ? 'گفت‌وگوها و حافظهٔ دستیار کلوا، ' : '';

export function DataExportScreen() {
  const [busy, setBusy] = useState(false);
  const [result, setResult] = useState<Result>();

  const save = async () => {
    setBusy(true);
    setResult(undefined);
    const today = tehranDateKey();
    try {
      if ((await exportData(today)) === 'saved')
        setResult({ text: `فایل ${dataExportFileName(today)} ذخیره شد.` });
    } catch (failure) {
      report(failure);
      setResult({ text: dataRightsError(failure), failed: true });
    }
    setBusy(false);
  };

  return (
    <JournalPage detail title="درخواست اطلاعات">
      <InfoCard
        title="چه چیزهایی در فایل هست؟"
        paragraphs={[
          `نام و روش ورود، تنظیمات، پاسخ‌های پروفایل سلامت، تاریخ‌های پریود، ثبت‌های روزانه، ${assistant}مقاله‌های ذخیره‌شده و تاریخچهٔ خواندن، نظرها و پیام‌های پشتیبانی.`,
        ]}
      />
      <InfoCard
        title="فایل کجا ذخیره می‌شود؟"
        paragraphs={[
          'بعد از زدن دکمه، پوشه‌ای روی گوشی انتخاب کن. فایل با فرمت JSON همان‌جا ذخیره می‌شود و کلوا نسخه‌ای از آن را روی گوشی نگه نمی‌دارد.',
          'ثبت‌های سلامتت در این فایل خوانا هستند. آن را فقط برای کسی بفرست که به او اعتماد داری.',
        ]}
      />
      <View style={styles.action}>
        <JournalButton label="دریافت فایل داده‌ها" busy={busy} onPress={save} />
        <ResultLine result={result} />
      </View>
    </JournalPage>
  );
}

const styles = StyleSheet.create({ action: { gap: spacing.md, padding: spacing.xl } });
