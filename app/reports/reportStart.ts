import type { CycleSnapshot } from 'domain/api/cycle';
import { addDateDays, type DateKey, daysBetween, daysFrom, parseISODate } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { isoDateLocal } from 'domain/jalali';
import { reportCycles } from './figures/cycles';
import { monthStarts } from './figures/months';
import { countsMonths, type ReportRange } from './ranges';

export type ReportSpan = {
  mode: ExperienceMode;
  snapshot?: CycleSnapshot;
  today: DateKey;
  /** The day that her pregnancy is counted from. */
  lmp?: DateKey;
  range: ReportRange;
};

/** The first day that a report covers. */
export function reportStart(span: ReportSpan): DateKey {
  const { mode, snapshot, today, lmp, range } = span;
  const fourWeeks = addDateDays(today, -27);
  if (mode === 'pregnancy') return lmp && parseISODate(lmp) && lmp <= today ? lmp : fourWeeks;
  if (countsMonths(span)) {
    const [first] = monthStarts(today, range);
    return first ? isoDateLocal(first) : fourWeeks;
  }
  return reportCycles(snapshot, range).all[0]?.start ?? fourWeeks;
}

/** Every day that a report covers, also those that belong to no cycle. */
export function reportDays(span: ReportSpan): DateKey[] {
  const start = reportStart(span);
  return daysFrom(start, daysBetween(start, span.today) + 1);
}
