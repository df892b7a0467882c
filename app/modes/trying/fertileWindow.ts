import type { CyclePrediction } from 'domain/api/cycle';
import { type DateKey, dateDay, dateFromDay, daysBetween } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';

const MOST_BARS = 12;

export type WindowBar = { day: DateKey; kind: 'ovulation' | 'fertile' | 'outside' };

/** The fertile window with a day on either side; nothing when its dates can't be read. */
export function windowBars({
  fertileWindow,
  ovulationDate,
}: Pick<CyclePrediction, 'fertileWindow' | 'ovulationDate'>): WindowBar[] {
  const start = dateDay(fertileWindow?.start);
  const end = dateDay(fertileWindow?.end);
  if (start === null || end === null) return [];
  return Array.from({ length: Math.min(MOST_BARS, end - start + 3) }, (_, index) => {
    const number = start - 1 + index;
    const day = dateFromDay(number);
    if (day === ovulationDate) return { day, kind: 'ovulation' };
    return { day, kind: start <= number && number <= end ? 'fertile' : 'outside' };
  });
}

/** How far ovulation is; nothing once it has passed. */
export function ovulationCountdown(
  ovulationDate: DateKey | null | undefined,
  today: DateKey,
): string | undefined {
  if (!ovulationDate || dateDay(ovulationDate) === null) return undefined;
  const days = daysBetween(today, ovulationDate);
  if (days < 0) return undefined;
  return `تخمک‌گذاری تخمینی: ${days === 0 ? 'امروز' : `${toUiDigits(days)} روز دیگر`}`;
}
