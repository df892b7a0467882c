/*
 * Joins the cycle snapshot, PMS days and diary entries into the look-ups that the month grid asks
 * for each day. A day first gets a raw kind, in which recorded facts come before estimates, and
 * then her filters decide what is shown of it. Names follow the filtered kind, while PMS, symptoms
 * and cycle days are looked up apart from it.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { cycleDateKind } from 'domain/cycle/dayKinds';
import type { DateKey } from 'domain/dateKeys';
import { bleedingOn } from 'domain/life/recordedBleeding';
import {
  type CalendarFilters,
  calendarSymptomMatches,
  filteredCalendarKind,
} from '@/cycle/calendar/filters/calendarFilters';
import { predictedStart, snapshotDay } from '@/cycle/rules/cycleDays';
import { dayWords } from '@/cycle/rules/dayWords';
import { estimatedBleedingDays, periodGapDays } from '@/cycle/rules/periodEstimates';
import type { PmsSnapshot } from '@/cycle/rules/pms';
import type { MonthMarks } from './timeline/monthMarks';

type Input = {
  snapshot: CycleSnapshot | undefined;
  pms: PmsSnapshot | undefined;
  entries: DailyEntry[] | undefined;
  filters: CalendarFilters;
  today: DateKey;
};

type DayMarks = Required<
  Pick<
    MonthMarks,
    'kindFor' | 'nameFor' | 'pmsFor' | 'cycleDayFor' | 'symptomsFor' | 'predictedStarts'
  >
>;

/**
 * What each day carries, under her filters. Sets make every day a single look-up, and the
 * functions stay the same while their data do, so that months are not drawn again for nothing.
 */
export function useDayMarks({ snapshot, pms, entries, filters, today }: Input): DayMarks {
  const gaps = new Set(periodGapDays(snapshot));
  const estimated = new Set(estimatedBleedingDays(snapshot, today));
  const recorded = new Set(snapshot?.periodDays);
  const pmsRecorded = new Set(pms?.recorded);
  // Hiding predictions empties the estimated set alone; recorded PMS days stay.
  const pmsEstimated = new Set(filters.showPredictions ? pms?.estimated : []);
  const matches = calendarSymptomMatches(entries ?? [], filters.symptoms, today);
  const start = filters.showPredictions ? predictedStart(snapshot) : undefined;
  const predictedStarts = new Set(start ? [start] : []);

  // The order is the precedence: gap, recorded period, then what the prediction says. Estimated
  // bleeding fills only days that are still plain, so a fertile day keeps its kind.
  const rawKind = (day: DateKey) => {
    if (gaps.has(day)) return 'periodGap';
    if (recorded.has(day)) return 'period';
    const kind = cycleDateKind(snapshot?.prediction, day, []);
    return kind === 'plain' && estimated.has(day) ? 'estimatedPeriod' : kind;
  };
  const kindFor = (day: DateKey) => filteredCalendarKind(rawKind(day), filters);
  return {
    predictedStarts,
    kindFor,
    // A predicted start is named as an estimated period even where its kind is another one, such
    // as fertile, but a recorded period or a gap comes first. Plain days get no name.
    nameFor: (day) => {
      const kind = kindFor(day);
      if (kind === 'period') return snapshot && bleedingOn(day, snapshot).name;
      if (kind === 'periodGap') return dayWords.periodGap;
      if (predictedStarts.has(day)) return dayWords.estimatedPeriod;
      return kind === 'plain' ? undefined : dayWords[kind];
    },
    pmsFor: (day) => {
      if (!filters.showPms) return undefined;
      if (pmsRecorded.has(day)) return 'recorded';
      return pmsEstimated.has(day) ? 'estimated' : undefined;
    },
    // Days after today get no number, since the running cycle may end before them.
    cycleDayFor: (day) =>
      filters.showCycleDays && day <= today ? snapshotDay(snapshot, day) : undefined,
    symptomsFor: (day) => matches.get(day),
  };
}
