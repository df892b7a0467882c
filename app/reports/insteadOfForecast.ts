/*
 * Picks at most one text to stand where the next period's date would be, from the cycle snapshot
 * and the diary entries. The checks run in order of precedence and the first that applies wins: a
 * positive test, an awaited period, a paused forecast, then a forgotten period. If none applies
 * the result is undefined.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import { isPeriodForgotten } from 'domain/cycle/nextPeriod';
import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { positiveTest } from '@/cycle/data/positiveTest';
import {
  awaitingPeriod,
  estimatePassed,
  forecastPause,
  isAwaitingPeriod,
} from '@/cycle/data/predictionTexts';
import type { Entries } from './figures/days';

/** What the report says in place of the next period where its date would mislead her. */
export function insteadOfForecast(
  snapshot: CycleSnapshot,
  entries: Entries,
  today: DateKey,
): string | undefined {
  const { prediction } = snapshot;
  const tested = positiveTest(entries.values(), prediction.anchorStart);
  if (tested) return `تست بارداری ${formatDateKey(tested)}: مثبت`;
  if (isAwaitingPeriod(snapshot)) return awaitingPeriod;
  // The forgotten-period check runs only when forecastPause gives null or undefined, so a pause
  // text takes precedence over estimatePassed.
  return (
    forecastPause(prediction) ?? (isPeriodForgotten(prediction, today) ? estimatePassed : undefined)
  );
}
