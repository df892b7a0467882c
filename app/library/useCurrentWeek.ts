import { pregnancyWeekLimits } from 'domain/content';
import { useAppStore } from '@/core/account/appStore';
import { useToday } from '@/core/useToday';
import { useLife } from '@/cycle/data/useLife';

/** Her week of pregnancy, while there is reading for it. */
export function useCurrentWeek(): number | undefined {
  const isPregnant = useAppStore(({ experience }) => experience === 'pregnancy');
  const week = useLife({ today: useToday() })?.maternity?.week;
  return isPregnant && week !== undefined && week <= pregnancyWeekLimits.max ? week : undefined;
}
