/*
 * Places diary entries on the timeline of a pregnancy by counting days from an anchor date, then
 * sums up symptoms per trimester, moods per week and weight per week. A week is the day count
 * divided by seven and rounded down, so the anchor day opens week 0. Nothing is shared between
 * calls; each builds its result anew from the entries.
 */
import { longestPregnancyDays } from 'domain/cycle/pregnancy';
import { addDateDays, type DateKey, daysBetween, daysFrom } from 'domain/dateKeys';
import { bodySymptoms, moodCalm, moodLow } from 'domain/labels';
import { trimesterOfWeek } from 'domain/pregnancyCare';
import { hasAny } from '@/diary/dailyEntry';
import { countDays, type Entries } from './days';
import { metricPoints } from './metrics';

const LAST_WEEK = 40;

export type TrimesterCounts = { label: string; counts: [number, number, number] };

/** The body's complaints with their days in each trimester, most days first. */
export function symptomsByTrimester(
  entries: Entries,
  anchor: DateKey,
  limit = 5,
): TrimesterCounts[] {
  const counts = new Map<string, [number, number, number]>();
  for (const { date, symptoms } of entries.values()) {
    const day = daysBetween(anchor, date);
    // Days before the anchor would give a negative week, so they are dropped before any trimester
    // is looked up.
    if (day < 0 || day > longestPregnancyDays) continue;
    for (const label of symptoms.filter((label) => bodySymptoms.includes(label))) {
      const own = counts.get(label) ?? [0, 0, 0];
      // The trimester is used as an index into the triple, so it has to be 0, 1 or 2. Day 95 is
      // looked up as week 13.
      own[trimesterOfWeek(Math.floor(day / 7))] += 1;
      counts.set(label, own);
    }
  }
  // Sorting comes before the cut, so the limit keeps the labels with the highest totals. Equal
  // totals stay in the order in which the labels were first met.
  return [...counts]
    .map(([label, own]) => ({ label, counts: own }))
    .sort((one, other) => sum(other.counts) - sum(one.counts))
    .slice(0, limit);
}

export const sum = (values: readonly number[]): number =>
  values.reduce((total, value) => total + value, 0);

/** Days of good and of low moods in the newest weeks of the pregnancy, oldest first. */
export function moodByWeek(entries: Entries, anchor: DateKey, today: DateKey, count = 8) {
  const current = Math.floor(daysBetween(anchor, today) / 7);
  // With current 10 and count 8 this gives weeks 3 to 10. With current 2 it gives -5 to 2, and the
  // filter leaves 0 to 2, so early on there are fewer rows than count.
  return Array.from({ length: count }, (_, index) => current + 1 - count + index)
    .filter((week) => week >= 0)
    .map((week) => {
      // The running week is cut at today, so its counts cover only the days reached so far.
      const days = daysFrom(addDateDays(anchor, week * 7), 7).filter((day) => day <= today);
      return {
        week,
        calm: countDays(entries, days, (entry) => hasAny(entry, moodCalm)),
        low: countDays(entries, days, (entry) => hasAny(entry, moodLow)),
      };
    });
}

/** The last weight of each week from 0 to 40; what comes after week 40 counts to it. */
export function weightPerWeek(entries: Entries, anchor: DateKey): (number | null)[] {
  const weeks: (number | null)[] = Array(LAST_WEEK + 1).fill(null);
  // Points come oldest first, so a later weight overwrites an earlier one of the same week.
  // Another order would break the "last weight" rule.
  for (const { date, value } of metricPoints(entries, 'weight')) {
    const day = daysBetween(anchor, date);
    if (day >= 0 && day <= longestPregnancyDays)
      weeks[Math.min(LAST_WEEK, Math.floor(day / 7))] = value;
  }
  return weeks;
}
