import type { CycleHistoryItem, CycleSnapshot } from 'domain/api/cycle';
import { toUiDigits } from 'domain/digits';
import { formatDateKey } from 'domain/jalali';
import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography } from '@/core/design/tokens';
import { openPeriodEditor } from '@/core/navigation/openPeriodEditor';
import { AppText } from '@/core/widgets/AppText';
import { JournalCard } from '@/core/widgets/journal/JournalCard';
import { JournalIntro } from '@/core/widgets/journal/JournalIntro';
import { JournalNotice } from '@/core/widgets/journal/JournalNotice';
import { JournalPage } from '@/core/widgets/journal/JournalPage';
import { ReadingState } from '@/core/widgets/ReadingState';
import { HomeRow } from '@/core/widgets/rows/HomeRow';
import { ScreenHelpLink } from '@/guide/ScreenHelpLink';
import { CycleState } from '../CycleState';
import { useCycle } from '../data/useCycle';
import { CycleForecast } from './CycleForecast';
import { CycleReview } from './CycleReview';

/** A past cycle by its start, else the latest finished one; or the cycle in progress. */
function cycleShown({ history }: CycleSnapshot, past: boolean, date: string | undefined) {
  if (!past) return history.find(({ current }) => current);
  return history.find(({ start }) => start === date) ?? history.find(({ current }) => !current);
}

export function CycleDetailScreen() {
  const params = useLocalSearchParams<{ current?: string; date?: string }>();
  const past = params.current === '0';
  const cycle = useCycle();
  const { data } = cycle;
  const shown = data && cycleShown(data, past, params.date);
  return (
    <JournalPage title="جزئیات چرخه">
      <JournalIntro
        title={past ? 'مرور چرخهٔ قبلی' : 'چرخه‌ات در یک نگاه'}
        subtitle="محاسبه از ثبت‌های خودت"
      />
      {data ? (
        <>
          {!past && <CycleForecast snapshot={data} onChange={cycle.retry} />}
          {shown ? (
            <CycleFacts cycle={shown} snapshot={data} onChange={cycle.retry} />
          ) : (
            <ReadingState
              title="چرخه‌ای برای نمایش نیست"
              detail="اولین روز هر پریود را در فرم ثبت مشخص کن."
            />
          )}
          <JournalCard>
            <HomeRow
              title="الگوهای علائم من"
              icon="report"
              onPress={() => router.dismissTo('/(app)/(tabs)/analysis')}
            />
            <HomeRow
              title="ویرایش تاریخ‌های پریود"
              icon="calendar"
              last
              onPress={() => openPeriodEditor(shown?.start)}
            />
          </JournalCard>
          <JournalNotice />
          <ScreenHelpLink helpId="confirm-cycle" />
        </>
      ) : (
        <CycleState cycle={cycle} />
      )}
    </JournalPage>
  );
}

type FactsProps = { cycle: CycleHistoryItem; snapshot: CycleSnapshot; onChange: () => void };

function CycleFacts({ cycle, snapshot, onChange }: FactsProps) {
  const text = useThemedStyles(sheet);
  return (
    <JournalCard>
      <AppText weight="bold" style={text.title}>
        {`شروع از ${formatDateKey(cycle.start, 'd MMMM yyyy')}`}
      </AppText>
      <AppText style={text.body}>
        {cycle.current
          ? `${toUiDigits(cycle.elapsed)} روز از شروع چرخه`
          : `${toUiDigits(cycle.length)} روز فاصلهٔ دو شروع ثبت‌شده`}
      </AppText>
      <AppText style={text.body}>{`${toUiDigits(cycle.periodDays)} روز خون‌ریزی ثبت‌شده`}</AppText>
      {!cycle.current && <CycleReview cycle={cycle} snapshot={snapshot} onChange={onChange} />}
    </JournalCard>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    title: { ...readingTypography.heading, color: colors.home.ink },
    body: { ...readingTypography.body, color: colors.home.ink },
  });
