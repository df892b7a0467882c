import type { CycleHistoryItem } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { hasDailyData } from '@/diary/dailyEntry';

const MOST_DAYS = 730;

export type RecordsSummary = {
  start: DateKey;
  end: DateKey;
  days: number;
  /** Days on which she wrote anything down, a period day included. */
  recordedDays: number;
  periodDays: number;
  /** On how many days each was logged, the most frequent first. */
  symptoms: { label: string; count: number }[];
};

const alphabet = new Intl.Collator('fa');

/** Her own records of the days that end with the given one. */
export function summarizeRecords(
  entries: DailyEntry[],
  periodDays: DateKey[],
  end: DateKey,
  days: number,
): RecordsSummary {
  if (!Number.isInteger(days) || days < 1 || days > MOST_DAYS)
    throw new Error('INVALID_RECORD_RANGE');
  const start = addDateDays(end, 1 - days);
  const isWithin = (day: DateKey) => start <= day && day <= end;
  const byDay = new Map(
    entries.filter(({ date }) => isWithin(date)).map((entry) => [entry.date, entry]),
  );
  const period = new Set(periodDays.filter(isWithin));
  const recorded = [...byDay.values()]
    .filter((entry) => hasDailyData({ ...entry, note: entry.note.trim() }))
    .map(({ date }) => date);
  const counts = new Map<string, number>();
  for (const { symptoms } of byDay.values())
    for (const label of new Set(symptoms)) counts.set(label, (counts.get(label) ?? 0) + 1);
  return {
    start,
    end,
    days,
    recordedDays: new Set([...recorded, ...period]).size,
    periodDays: period.size,
    symptoms: [...counts]
      .map(([label, count]) => ({ label, count }))
      .sort((one, other) => other.count - one.count || alphabet.compare(one.label, other.label)),
  };
}

/** The cycle before the current one, unless a period may be missing in it. */
export function lastCompleteCycle(
  history: CycleHistoryItem[],
): { end: DateKey; days: number } | undefined {
  const [newest, before] = history;
  const last = newest?.current ? before : newest;
  if (!last || last.current || last.leftOut || last.length > MOST_DAYS) return undefined;
  // A pregnancy may lie between.
  if (newest?.current && last.nextPeriod !== newest.start) return undefined;
  return { end: addDateDays(last.nextPeriod, -1), days: last.length };
}

export const rangeText = ({ start, end }: Pick<RecordsSummary, 'start' | 'end'>) =>
  [start, end].map((day) => formatDateKey(day, 'd MMMM yyyy')).join(' تا ');

export const noSymptoms = 'علامتی در این بازه ثبت نشده است.';

/** The summary as a text that she completes and hands to whom she likes. */
export function recordsNote(summary: RecordsSummary): string {
  const { days, recordedDays, periodDays, symptoms } = summary;
  return [
    'یادداشت برای ویزیت',
    rangeText(summary),
    '',
    `از ${days} روز، در ${recordedDays} روز اطلاعات ثبت شده است.`,
    `روزهای ثبت‌شدهٔ پریود: ${periodDays}`,
    '',
    'علائم ثبت‌شده:',
    ...(symptoms.length > 0
      ? symptoms.map(({ label, count }) => `• ${label}: ${count} روز`)
      : [noSymptoms]),
    '',
    'سؤال‌هایی که می‌خواهم مطرح کنم:',
    '',
    '',
    'این خلاصه فقط ثبت‌های من است؛ روز بدون ثبت به معنی روز بدون علامت نیست و این متن تشخیص پزشکی نیست.',
  ].join('\n');
}
