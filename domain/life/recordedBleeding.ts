import type { CycleSnapshot } from '../api/cycle';
import { SAME_PERIOD_GAP } from '../cycle/periodStarts';
import { type DateKey, daysBetween } from '../dateKeys';
import { type Bleeding, long, period } from './bleeding';
import { meaningOf } from './meanings';
import type { LifeStage } from './stage';
import { type BledTime, timeOn } from './times';

export type KnownBleeding = Pick<CycleSnapshot, 'life' | 'times' | 'periodDays'> & {
  prediction: Pick<CycleSnapshot['prediction'], 'generatedOn'>;
};

/** What the bleeding that she recorded on a day was, also long ago. */
export function bleedingOn(day: DateKey, known: KnownBleeding): Bleeding {
  // An older back end knows today alone.
  if (!known.times) return meaningOf(known.life.stage).bleeding;
  const time = timeBehind(day, known);
  const meant = time ? meaningOf(stageIn(time, day)).bleeding : period;
  return meant.advice === null && isLong(day, known) ? long : meant;
}

/** What can't wait with it; of a time that is over, nothing is urgent any more. */
export function urgentAdviceOn(day: DateKey, known: KnownBleeding): string | null {
  const { advice } = bleedingOn(day, known);
  const { generatedOn: today } = known.prediction;
  const time = known.times && timeBehind(day, known);
  if (!time) return daysBetween(day, today) <= SAME_PERIOD_GAP ? advice : null;
  const now = firstOf(today, known.periodDays, SAME_PERIOD_GAP);
  const isOver = time.kind === 'bleedingAfterTest' ? time.isOver : time.end && time.end < now;
  return isOver ? null : advice;
}

/** A bleeding belongs to the time in which it began, also when it goes on after that. */
const timeBehind = (day: DateKey, { times = [], periodDays }: KnownBleeding) =>
  timeOn(day, times, firstOf(day, periodDays, SAME_PERIOD_GAP));

function stageIn(time: BledTime, day: DateKey): LifeStage {
  if (!('periodsFrom' in time) || day < time.periodsFrom) return time.kind;
  return time.kind === 'afterBirth' ? 'sinceBirth' : 'sinceLoss';
}

/** From its eighth day on, without a break, a doctor should see it. */
const isLong = (day: DateKey, { periodDays }: KnownBleeding) =>
  daysBetween(firstOf(day, periodDays, 1), day) >= 7;

/** The first day of the bleeding that reaches up to a day, with no larger gap than given. */
function firstOf(day: DateKey, periodDays: readonly DateKey[], gap: number): DateKey {
  let first = day;
  for (let index = periodDays.length - 1; index >= 0; index -= 1) {
    const other = periodDays[index] as DateKey;
    if (other >= first) continue;
    if (daysBetween(other, first) > gap) break;
    first = other;
  }
  return first;
}
