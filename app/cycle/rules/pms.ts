import type { CyclePrediction, CycleSnapshot, PhaseReason } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey, dateDay, daysBetween, daysFrom } from 'domain/dateKeys';

/** A stored label, matched letter for letter. */
export const PMS_LABEL = 'PMS (ثبت خودم)';

export type PmsSnapshot = {
  /** Days that she marked as PMS herself. */
  recorded: DateKey[];
  /** Coming days of the estimated window. */
  estimated: DateKey[];
  /** Start of the cycle that the window belongs to; null without a window. */
  sourceCycle: DateKey | null;
  source: CyclePrediction['source'];
  reasonCodes: PhaseReason[];
};

export function pmsFromPrediction(
  entries: DailyEntry[],
  snapshot: CycleSnapshot,
  today: DateKey,
): PmsSnapshot {
  const { pmsWindow, anchorStart, source, phaseReasonCodes } = snapshot.prediction;
  const recorded = markedDays(entries, today);
  const known = new Set([...recorded, ...snapshot.periodDays]);
  const window = pmsWindow
    ? daysFrom(pmsWindow.start, daysBetween(pmsWindow.start, pmsWindow.end) + 1)
    : [];
  return {
    recorded,
    estimated: window.filter((day) => day >= today && !known.has(day)),
    sourceCycle: pmsWindow ? anchorStart : null,
    source: pmsWindow ? source : 'none',
    reasonCodes: [...phaseReasonCodes],
  };
}

/** Days up to today that she marked herself. */
function markedDays(entries: DailyEntry[], today: DateKey): DateKey[] {
  const marked = entries.filter(
    ({ date, symptoms }) => dateDay(date) !== null && date <= today && symptoms.includes(PMS_LABEL),
  );
  return [...new Set(marked.map(({ date }) => date))].sort();
}

/** So many days before the next period. */
const PMS_PREVIEW_WINDOW_DAYS = 7;

type RecordedCycle = {
  start: DateKey;
  current: boolean;
  length?: number;
  periodDays: number;
  nextPeriod: DateKey | null;
};

/**
 * The window from the recorded cycles alone, for use without a forecast.
 * @public
 */
export function pmsSnapshot(
  entries: DailyEntry[],
  history: readonly RecordedCycle[],
  today: DateKey,
): Pick<PmsSnapshot, 'recorded' | 'estimated' | 'sourceCycle'> {
  if (dateDay(today) === null) return { recorded: [], estimated: [], sourceCycle: null };
  const recorded = markedDays(entries, today);
  const cycle = history.find(({ current }) => current);
  const length = cycle && soundLength(cycle, today);
  if (!length) return { recorded, estimated: [], sourceCycle: null };
  // The last week, but never days of the period itself.
  const first = Math.max(cycle.periodDays, length - PMS_PREVIEW_WINDOW_DAYS);
  const window = daysFrom(addDateDays(cycle.start, first), length - first);
  return {
    recorded,
    estimated: window.filter((day) => day >= today && !recorded.includes(day)),
    sourceCycle: cycle.start,
  };
}

/** Nothing where the record contradicts itself, or where the cycle should be over by now. */
function soundLength(
  { start, length, periodDays, nextPeriod }: RecordedCycle,
  today: DateKey,
): number | undefined {
  if (length === undefined || !isWholeFrom(length, 1, 365)) return undefined;
  if (!isWholeFrom(periodDays, 0, length - 1) || dateDay(start) === null) return undefined;
  const end = addDateDays(start, length);
  const isRunning = start <= today && today < end;
  return isRunning && (nextPeriod === null || nextPeriod === end) ? length : undefined;
}

const isWholeFrom = (count: number, least: number, most: number) =>
  Number.isInteger(count) && least <= count && count <= most;
