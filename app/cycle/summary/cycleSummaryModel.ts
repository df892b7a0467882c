import type { CycleHistoryItem, CycleSnapshot } from 'domain/api/cycle';
import { COUNTED_CYCLES } from 'domain/cycle/sample';
import type { DateKey } from 'domain/dateKeys';
import { meaningOf } from 'domain/life/meanings';
import { countedLengths } from '../rules/countedLengths';

const REGULAR_VARIATION = 7;

export type SummaryRow = {
  id: 'previous-cycle' | 'previous-period' | 'variation';
  label: string;
  value: string;
  /** Start of the cycle that the row speaks of. */
  date?: DateKey;
  status: string;
  tone: 'positive' | 'warning' | 'neutral';
};

type PastCycle = Extract<CycleHistoryItem, { current: false }>;

/** Her last whole cycle and how much her cycles differ; no rows before there is one. */
export function cycleSummaryModel(snapshot: CycleSnapshot) {
  const past = snapshot.history.filter((cycle): cycle is PastCycle => !cycle.current);
  const [previous] = past;
  if (!previous) return { rows: [], needsAttention: false };

  const { start, periodLength } = previous;
  const rows: SummaryRow[] = [
    {
      id: 'previous-cycle',
      label: 'طول چرخهٔ قبلی',
      value: `${previous.length} روز`,
      date: start,
      ...cycleVerdict(previous, snapshot),
    },
    {
      id: 'previous-period',
      label: 'طول پریود قبلی',
      date: start,
      ...(periodLength
        ? { value: `${periodLength} روز`, status: 'ثبت‌شده', tone: 'positive' }
        : { value: 'ثبت ناقص', status: 'نیاز به تکمیل', tone: 'neutral' }),
    },
  ];
  if (!meaningOf(snapshot.life.stage).hasCycles) return { rows, needsAttention: false };

  rows.push({ id: 'variation', label: 'تغییر طول چرخه‌ها', ...variation(previous, snapshot) });
  // After a pregnancy nobody asks her about the cycles before it.
  if (!snapshot.prediction.anchorStart) return { rows, needsAttention: false };
  return {
    rows,
    needsAttention: rows.some(({ tone }) => tone === 'warning'),
    /** A period may be missing in it, or it was one cycle: only she knows. */
    unusual: past.slice(0, COUNTED_CYCLES).find(({ leftOut }) => leftOut === 'unusual_interval'),
  };
}

type Verdict = Pick<SummaryRow, 'status' | 'tone'>;

const leftOutVerdicts: Record<NonNullable<PastCycle['leftOut']>, Verdict> = {
  user_marked_exception: { status: 'کنار گذاشته شده', tone: 'warning' },
  hormonal_method: { status: 'روش هورمونی', tone: 'neutral' },
  after_birth: { status: 'پس از زایمان', tone: 'neutral' },
  unusual_interval: { status: 'نیاز به بررسی', tone: 'warning' },
};
const beforePregnancy: Verdict = { status: 'پیش از بارداری', tone: 'neutral' };

function cycleVerdict(
  { start, leftOut }: PastCycle,
  { periodBlockedRanges, prediction }: CycleSnapshot,
): Verdict {
  if (leftOut) return leftOutVerdicts[leftOut] ?? leftOutVerdicts.user_marked_exception;
  if (periodBlockedRanges.some((pregnancy) => start < pregnancy.start)) return beforePregnancy;
  const isPaused = prediction.forecastStatus === 'suspended';
  return { status: isPaused ? 'ثبت‌شده' : 'در محاسبه', tone: 'positive' };
}

function variation(
  { leftOut }: PastCycle,
  snapshot: CycleSnapshot,
): Verdict & Pick<SummaryRow, 'value'> {
  const { lengths, isBeforePregnancy } = countedLengths(snapshot);
  const shortest = Math.min(...lengths);
  const longest = Math.max(...lengths);
  // More bleeds under her method would tell no more.
  if (lengths.length === 0 && leftOut === 'hormonal_method')
    return { value: 'مشخص نیست', ...leftOutVerdicts.hormonal_method };
  if (lengths.length === 0) return { value: 'هنوز مشخص نیست', status: 'داده کم', tone: 'neutral' };
  const every = lengths.length > 1 ? 'همه ' : '';
  const value = shortest === longest ? `${every}${longest} روز` : `${shortest} تا ${longest} روز`;
  if (isBeforePregnancy) return { value, ...beforePregnancy };
  if (lengths.length === 1) return { value, status: 'داده کم', tone: 'neutral' };
  return snapshot.prediction.predictability === 'variable' || longest - shortest > REGULAR_VARIATION
    ? { value, status: 'متغیر', tone: 'warning' }
    : { value, status: 'نزدیک به هم', tone: 'positive' };
}
