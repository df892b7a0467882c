import { addDateDays, type DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { router } from 'expo-router';
import { View } from 'react-native';
import type { ResourceState } from '@/core/loading/useReadingResource';
import { ReadingState } from '@/core/widgets/ReadingState';
import { HomeSection } from './home/HomeSection';
import { InsightCards } from './stories/InsightCards';
import type { useStoryRow } from './useStoryRow';

/** A day as she would call it. */
function dayName(day: DateKey, today: DateKey): string {
  if (day === today) return 'امروز';
  if (day === addDateDays(today, 1)) return 'فردا';
  if (day === addDateDays(today, -1)) return 'دیروز';
  return formatDateKey(day);
}

type Props = {
  insights: ReturnType<typeof useStoryRow>;
  loading: Pick<ResourceState<unknown>, 'loading' | 'error' | 'retry'>;
  selected: DateKey;
  today: DateKey;
};

/** The stories of the selected day. */
export function InsightsBlock({ insights, loading, selected, today }: Props) {
  const { ready, row, day, seen } = insights;
  const waiting = loading.loading || (!loading.error && !ready);
  const estimated = day.when === 'future' ? ' (تخمینی)' : '';
  return (
    <View>
      <HomeSection title={`بینش‌های من · ${dayName(selected, today)}${estimated}`} />
      {waiting || loading.error || row.length === 0 ? (
        <ReadingState
          loading={waiting}
          error={loading.error}
          onRetry={loading.retry}
          loadingTitle="در حال دریافت بینش‌ها"
          errorTitle="دریافت بینش‌ها انجام نشد"
          errorDetail="اتصال را بررسی کن و دوباره تلاش کن."
          title="برای این روز کارتی نداریم"
          detail="روز دیگری را انتخاب کن یا همهٔ مطالب را ببین."
        />
      ) : (
        <InsightCards
          stories={row}
          seen={seen}
          day={day}
          onOpen={(story) =>
            router.push({
              pathname: '/(app)/story',
              params: { id: story.id, ids: row.map(({ id }) => id).join(), date: selected },
            })
          }
        />
      )}
    </View>
  );
}
