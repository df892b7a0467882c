import type { CyclePrediction } from 'domain/api/cycle';
import { daysToPeriod } from 'domain/cycle/nextPeriod';
import { type DateKey, daysBetween } from 'domain/dateKeys';

/** The figure that matters most today: to the fertile days, into them, or to the next period. */
export function fertileCountdown(
  prediction: CyclePrediction,
  today: DateKey,
): { value: number; unit: string } {
  const { fertileWindow, cycleDay } = prediction;
  if (fertileWindow && today < fertileWindow.start)
    return { value: daysBetween(today, fertileWindow.start), unit: 'روز تا پنجرهٔ باروری' };
  if (fertileWindow && today <= fertileWindow.end) {
    const length = daysBetween(fertileWindow.start, fertileWindow.end) + 1;
    const value = daysBetween(fertileWindow.start, today) + 1;
    return { value, unit: `روز از پنجرهٔ باروری ${length} روزه` };
  }
  const left = daysToPeriod(prediction, today) ?? -1;
  if (left >= 0) return { value: left, unit: 'روز تا پریود بعدی' };
  return { value: cycleDay ?? 0, unit: 'روز از چرخهٔ جاری' };
}
