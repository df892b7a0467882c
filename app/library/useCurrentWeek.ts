import { pregnancyWeekLimits } from 'domain/content';
import { gestationalAge, pregnancyAnchor } from 'domain/cycle/pregnancy';
import { useAccountStore } from '@/core/accountStore';
import { useAppStore } from '@/core/appStore';
import { useToday } from '@/core/useToday';

/** Her week of pregnancy, while there is reading for it. */
export function useCurrentWeek(): number | undefined {
  const isPregnant = useAppStore(({ experience }) => experience === 'pregnancy');
  const context = useAccountStore(({ account }) => account?.context);
  const today = useToday();
  if (!isPregnant || context?.mode !== 'pregnancy') return undefined;
  const week = gestationalAge(pregnancyAnchor(context), today)?.weeks;
  return week !== undefined && week <= pregnancyWeekLimits.max ? week : undefined;
}
