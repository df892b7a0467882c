import { router } from 'expo-router';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { CycleState } from '../CycleState';
import { useCycle } from '../data/useCycle';
import { CycleForecast } from './CycleForecast';

export function CycleBasisScreen() {
  const cycle = useCycle();
  const { data } = cycle;
  return (
    <JournalPage title="مبنای تخمین">
      {data ? (
        <>
          {data.prediction.source === 'initial' && (
            <JournalNotice>
              طول چرخهٔ تو هنوز معلوم نیست. فعلاً چرخهٔ 28 روزه را فرض کرده‌ایم. این عدد پاسخ تو یا
              سابقهٔ واقعی نیست و با ثبت‌های تازه تغییر می‌کند.
            </JournalNotice>
          )}
          <CycleForecast snapshot={data} readonly />
          <JournalNotice>
            تخمک‌گذاری، برآورد تقویمی است. PMS بازهٔ احتمالی علائم پیش از پریود است و از زمان تخمینی
            پریود محاسبه می‌شود. این تاریخ‌ها وقوع تخمک‌گذاری یا تجربهٔ علائم را تأیید نمی‌کنند.
          </JournalNotice>
          <JournalCard>
            <JournalButton
              label="شخصی‌سازی چرخه"
              onPress={() => router.push('/(app)/cycle-settings')}
            />
          </JournalCard>
          <JournalNotice>
            مدت خودکار خون‌ریزی از دوره‌های قبلی با حداقل 2 روز پیوستهٔ ثبت‌شده محاسبه می‌شود. پریود جاری
            و ثبت‌های پراکنده در آن حساب نمی‌شوند. لازم نیست پایان پریود را تأیید کنی.
          </JournalNotice>
        </>
      ) : (
        <CycleState cycle={cycle} />
      )}
    </JournalPage>
  );
}
