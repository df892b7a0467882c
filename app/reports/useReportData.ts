import { pregnancyAnchor } from 'domain/cycle/pregnancy';
import { useAccountStore } from '@/core/account/accountStore';
import { useAppStore } from '@/core/account/appStore';
import { useCycle } from '@/cycle/data/useCycle';
import { useLife } from '@/cycle/data/useLife';
import { useDailyEntries } from '@/diary/useDailyEntries';

/**
 * All that reports are computed from. In a pregnancy they do without the cycle; only a doctor has to
 * know of the pregnancies before, which come with it.
 */
export function useReportData({ forDoctor = false } = {}) {
  const mode = useAppStore(({ experience }) => experience);
  const { account, onboarding } = useAccountStore();
  const context = account?.context;
  const cycle = useCycle();
  const daily = useDailyEntries();
  const life = useLife(cycle);
  const needsCycle = forDoctor || mode !== 'pregnancy';
  return {
    mode,
    life,
    snapshot: cycle.data,
    entries: daily.entries,
    today: cycle.today,
    lmp: pregnancyAnchor(context),
    dating: context?.pregnancyDating,
    answers: onboarding?.answers,
    loading: daily.loading || (needsCycle && cycle.loading && !cycle.data),
    failed: (daily.error && !daily.known) || (needsCycle && cycle.error && !cycle.data),
    retry: () => {
      daily.retry();
      cycle.retry();
    },
  };
}

export type ReportData = ReturnType<typeof useReportData>;
