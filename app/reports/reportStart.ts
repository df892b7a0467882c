import type { CycleSnapshot } from 'domain/api/cycle';
import { addDateDays, type DateKey, parseISODate } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { isoDateLocal } from 'domain/jalali';
import { reportCycles } from './figures/cycles';
import { monthStarts } from './figures/months';
import type { ReportRange } from './ranges';

export type ReportSpan = {
  mode: ExperienceMode;
  snapshot?: CycleSnapshot;
  today: DateKey;
  /** The day that her pregnancy is counted from. */
  lmp?: DateKey;
  range: ReportRange;
};

/** The first day that a report covers. */
export function reportStart({ mode, snapshot, today, lmp, range }: ReportSpan): DateKey {
  const fourWeeks = addDateDays(today, -27);
  if (mode === 'pregnancy') return lmp && parseISODate(lmp) && lmp <= today ? lmp : fourWeeks;
  if (mode === 'perimenopause') {
    const [first] = monthStarts(today, range);
    return first ? isoDateLocal(first) : fourWeeks;
  }
  return reportCycles(snapshot, range).all[0]?.start ?? fourWeeks;
}
