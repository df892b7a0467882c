/*
 * Works out where a date stands in a cycle or pregnancy, and uses that place to choose and label
 * stories. storyDay turns recorded starts and the prediction into a StoryDay; matchingWindow
 * compares it with a story's windows, and dayKicker words the match. recurringSymptoms uses a
 * cycle day and cycle start to search earlier cycles. Everything is computed from the arguments,
 * and date keys are compared as strings, which relies on their year-month-day form.
 */
import type { StoryWindow } from 'domain/api/content';
import type { CyclePrediction } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { daysToPeriod, outlookOn } from 'domain/cycle/nextPeriod';
import { addDateDays, type DateKey, daysBetween } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';

/** Where a day stands, in the terms in which stories say for which days they are meant. */
export type StoryDay = {
  when: 'past' | 'today' | 'future';
  /** From 1. */
  cycleDay?: number;
  cycleStart?: DateKey;
  /** Days since ovulation, negative before it. */
  ovulation?: number;
  /** Days since the next period's start, negative before it. */
  nextPeriod?: number;
  /** The next period may begin on this day as on others around it. */
  isLikelyStart?: boolean;
  pregnancyWeek?: number;
  estimated: boolean;
};

type StoryDayInput = {
  date: DateKey;
  today: DateKey;
  starts: DateKey[];
  prediction?: CyclePrediction | null;
  pregnancyWeek?: number | null;
};

/**
 * Removes duplicates too: a start listed twice would otherwise form a cycle of no days.
 */
const inOrder = (starts: DateKey[]) => [...new Set(starts)].sort();

export function storyDay({
  date,
  today,
  starts,
  prediction,
  pregnancyWeek,
}: StoryDayInput): StoryDay {
  const when = date < today ? 'past' : date === today ? 'today' : 'future';
  const base = {
    when,
    pregnancyWeek: pregnancyWeek ?? undefined,
    estimated: when === 'future',
  } as const;
  const sorted = inOrder(starts);
  const start = sorted.findLast((day) => day <= date);
  // Before the first recorded start nothing is known of the cycle, so only the base fields are
  // returned.
  if (!start) return base;

  const following = sorted.find((day) => day > date);
  // A later recorded start closes this cycle, so the prediction is not consulted and ovulation
  // stays undefined.
  if (following)
    return {
      ...base,
      cycleStart: start,
      cycleDay: daysBetween(start, date) + 1,
      nextPeriod: daysBetween(following, date),
    };
  return { ...base, ...currentCycleDay(date, today, start, prediction) };
}

/** A coming day beyond the estimated period is carried forward in whole cycles. */
function currentCycleDay(
  date: DateKey,
  today: DateKey,
  start: DateKey,
  prediction: CyclePrediction | null | undefined,
): Partial<StoryDay> {
  const length = prediction?.estimatedLength;
  const periodStart = prediction?.periodStart;
  // An estimate on or before the latest recorded start is already overtaken and is ignored.
  const period = periodStart && periodStart > start ? periodStart : undefined;
  let window = prediction?.window ?? null;

  let cycleStart = start;
  let next = period;
  // Only a period still to come is carried forward; a late one leaves the current cycle running.
  // With a period in 18 days and a length of 28, day 48 is 30 days past it: one whole cycle, so
  // the cycle starts on day 46 and this is its day 3.
  if (period && length && period > today && date > today && date >= period) {
    const wholeCycles = Math.floor(daysBetween(period, date) / length);
    cycleStart = addDateDays(period, wholeCycles * length);
    next = addDateDays(cycleStart, length);
    // The range belongs to the first estimated period and says nothing about later ones.
    window = null;
  }

  const predicted = prediction?.phaseSource === 'calendar' ? prediction.ovulationDate : null;
  // Ovulation counts only if it falls within the current cycle; it then moves by as many days as
  // the cycle start did.
  const ovulation =
    predicted && predicted >= start && (!period || predicted < period)
      ? addDateDays(predicted, daysBetween(start, cycleStart))
      : undefined;
  const estimate = { periodStart: next ?? null, window, estimatedLength: length ?? null };
  // Subtracting from 0 instead of negating avoids -0 on the day itself.
  return {
    cycleStart,
    cycleDay: daysBetween(cycleStart, date) + 1,
    ovulation: ovulation ? daysBetween(ovulation, date) : undefined,
    nextPeriod: next ? 0 - (daysToPeriod(estimate, date) ?? 0) : undefined,
    isLikelyStart: outlookOn({ prediction: estimate }, date)?.kind === 'anyDay',
  };
}

/** The narrowest of a story's windows that the day lies in. */
export function matchingWindow(
  windows: StoryWindow[],
  day: StoryDay | null | undefined,
): StoryWindow | undefined {
  if (!day) return undefined;
  const width = ({ from, to }: StoryWindow) => to - from;
  return windows
    .filter(({ anchor, from, to }) => {
      // The anchor is the name of a StoryDay field. Both bounds are inclusive, an unknown value
      // matches nothing, and of two equally narrow windows the earlier one wins.
      const value = day[anchor];
      return value !== undefined && from <= value && value <= to;
    })
    .reduce<StoryWindow | undefined>(
      (best, window) => (best && width(best) <= width(window) ? best : window),
      undefined,
    );
}

/** Labels that came back around this day of the cycle in earlier cycles. */
export function recurringSymptoms(
  entries: DailyEntry[],
  starts: DateKey[],
  cycleDay: number | undefined,
  cycleStart: DateKey | undefined,
  { minCycles = 2, lookback = 6 } = {},
): string[] {
  if (!cycleDay || !cycleStart) return [];
  const sorted = inOrder(starts);
  const past = sorted
    .flatMap((start, index) => {
      // A cycle needs a following start to have an end, so the running one drops out. Of the rest,
      // the latest six are kept by default.
      const next = sorted[index + 1];
      return next && start < cycleStart ? [{ start, next }] : [];
    })
    .slice(-lookback);

  const cycles = new Map<string, number>();
  for (const { start, next } of past) {
    // A set, so that a label logged on two days of one cycle counts once.
    const labels = new Set<string>();
    for (const { date, symptoms } of entries) {
      if (date < start || date >= next) continue;
      // One day either way is allowed: for cycle day 12, days 11 to 13 count.
      if (Math.abs(daysBetween(start, date) + 1 - cycleDay) > 1) continue;
      for (const label of symptoms) labels.add(label);
    }
    for (const label of labels) cycles.set(label, (cycles.get(label) ?? 0) + 1);
  }
  return [...cycles].filter(([, count]) => count >= minCycles).map(([label]) => label);
}

export type DayKicker = { text: string; estimated: boolean };

/** The few words that place a story in her cycle or her pregnancy. */
export function dayKicker(
  window: StoryWindow | undefined,
  day: StoryDay | null | undefined,
): DayKicker | undefined {
  const value = window && day?.[window.anchor];
  // Compared with undefined because 0 is a real value: the day of the event itself.
  if (!window || !day || value === undefined) return undefined;
  if (window.anchor === 'cycleDay')
    return { text: `روز ${toUiDigits(value)} چرخه`, estimated: day.estimated };
  if (window.anchor === 'pregnancyWeek')
    return { text: `هفتهٔ ${toUiDigits(value)}`, estimated: false };

  const ovulation = window.anchor === 'ovulation';
  const event = ovulation ? 'تخمک‌گذاری' : 'پریود';
  // Comes before the count, since no single day can be named while several are equally likely.
  if (!ovulation && day.isLikelyStart) return { text: 'پریود همین روزها', estimated: true };
  const distance = toUiDigits(Math.abs(value));
  if (value === 0) return { text: ovulation ? 'روز تخمک‌گذاری' : 'روز شروع پریود', estimated: true };
  const text = value < 0 ? `${distance} روز تا ${event}` : `${distance} روز بعد از ${event}`;
  return { text, estimated: true };
}
