import type { CycleSnapshot } from 'domain/api/cycle';
import { outlookOn } from 'domain/cycle/nextPeriod';
import { type DateKey, daysBetween } from 'domain/dateKeys';

/** The figure that matters most today: to the fertile days, into them, or to the next period. */
export function fertileCountdown(
  snapshot: Pick<CycleSnapshot, 'prediction' | 'lastConfirmationThrough'>,
  today: DateKey,
): { value: number; unit: string } {
  const { fertileWindow, cycleDay } = snapshot.prediction;
  if (fertileWindow && today < fertileWindow.start)
    return { value: daysBetween(today, fertileWindow.start), unit: 'روز تا پنجرهٔ باروری' };
  if (fertileWindow && today <= fertileWindow.end) {
    const length = daysBetween(fertileWindow.start, fertileWindow.end) + 1;
    const value = daysBetween(fertileWindow.start, today) + 1;
    return { value, unit: `روز از پنجرهٔ باروری ${length} روزه` };
  }
  const outlook = outlookOn(snapshot, today);
  if (outlook?.kind === 'ahead') return { value: outlook.days, unit: 'روز تا پریود بعدی' };
  const isDue = outlook?.kind === 'anyDay' || outlook?.kind === 'today';
  const unit = 'روز از چرخهٔ جاری';
  return { value: cycleDay ?? 0, unit: isDue ? `${unit}، پریود بعدی همین روزها` : unit };
}
