import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey, daysFrom } from 'domain/dateKeys';
import { moodCalm, moodLow } from 'domain/labels';
import { hasAny, hasDailyData } from '@/diary/dailyEntry';

/** Her daily entries by day, oldest first. */
export type Entries = ReadonlyMap<DateKey, DailyEntry>;

export type LabelDays = { label: string; days: number };

/** The days that end with the given one, oldest first. */
export const lastDays = (end: DateKey, count: number): DateKey[] =>
  daysFrom(addDateDays(end, 1 - count), count);

export const countDays = (
  entries: Entries,
  days: DateKey[],
  counts: (entry: DailyEntry | undefined) => boolean,
): number => days.filter((day) => counts(entries.get(day))).length;

/** Every day on which she recorded anything, be it only her period. */
export const loggedDays = (entries: Entries, periodDays: DateKey[] = []): ReadonlySet<DateKey> =>
  new Set([...[...entries.values()].filter(hasDailyData).map(({ date }) => date), ...periodDays]);

/** The labels logged on most days first; equal ones stay in the list's order. */
export function rankLabels(
  entries: Entries,
  days: DateKey[],
  labels: readonly string[],
  limit = 4,
): LabelDays[] {
  return labels
    .map((label) => ({ label, days: countDays(entries, days, (entry) => hasAny(entry, [label])) }))
    .filter((item) => item.days > 0)
    .sort((one, other) => other.days - one.days)
    .slice(0, limit);
}

/** The medicines listed most often, each with whether every day lists it. */
export function medicationDays(
  entries: Entries,
  days: DateKey[],
): { name: string; days: boolean[] }[] {
  const counts = new Map<string, number>();
  for (const name of days.flatMap((day) => entries.get(day)?.medications ?? []))
    counts.set(name, (counts.get(name) ?? 0) + 1);
  return [...counts]
    .sort(([, one], [, other]) => other - one)
    .slice(0, 4)
    .map(([name]) => ({
      name,
      days: days.map((day) => entries.get(day)?.medications.includes(name) ?? false),
    }));
}

/** 1 for a day of good moods alone, 0 for one of low moods alone, a half for both. */
export function moodScore(entry: DailyEntry | undefined): number | null {
  const calm = hasAny(entry, moodCalm);
  const low = hasAny(entry, moodLow);
  if (!calm && !low) return null;
  return calm && low ? 0.5 : Number(calm);
}

/** Her answer to whether she felt energetic. */
export function energyScore(entry: DailyEntry | undefined): number | null {
  const answer = entry?.checkIn?.حال;
  return answer === undefined ? null : Number(answer);
}
