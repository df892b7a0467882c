import type { CyclePrediction } from 'domain/api/cycle';
import { type DateKey, daysBetween } from 'domain/dateKeys';

/** The figure that matters most today: to the fertile days, into them, or to the next period. */
export function fertileCountdown(
  { fertileWindow, periodStart, cycleDay }: CyclePrediction,
  today: DateKey,
): { value: number; unit: string } {
  if (fertileWindow && today < fertileWindow.start)
    return { value: daysBetween(today, fertileWindow.start), unit: 'روز تا پنجرهٔ باروری' };
  if (fertileWindow && today <= fertileWindow.end) {
    const length = daysBetween(fertileWindow.start, fertileWindow.end) + 1;
    const value = daysBetween(fertileWindow.start, today) + 1;
    return { value, unit: `روز از پنجرهٔ باروری ${length} روزه` };
  }
  if (periodStart && today <= periodStart)
    return { value: daysBetween(today, periodStart), unit: 'روز تا پریود بعدی' };
  return { value: cycleDay ?? 0, unit: 'روز از چرخهٔ جاری' };
}
