import type { CycleSnapshot } from 'domain/api/cycle';
import { unusualIntervals } from 'domain/cycle/intervals';
import type { DateKey } from 'domain/dateKeys';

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

/** Her last whole cycle and how much her cycles differ; no rows before there is one. */
export function cycleSummaryModel(snapshot: CycleSnapshot) {
  const previous = snapshot.history.find(({ current }) => !current);
  if (!previous) return { ready: false, rows: [], needsAttention: false };

  const { start, periodDays } = previous;
  const rows: SummaryRow[] = [
    {
      id: 'previous-cycle',
      label: 'طول چرخهٔ قبلی',
      value: `${previous.length} روز`,
      date: start,
      ...cycleVerdict(snapshot, start),
    },
    {
      id: 'previous-period',
      label: 'طول پریود قبلی',
      date: start,
      ...(periodDays
        ? { value: `${periodDays} روز`, status: 'ثبت‌شده', tone: 'positive' }
        : { value: 'ثبت ناقص', status: 'نیاز به تکمیل', tone: 'warning' }),
    },
    { id: 'variation', label: 'تغییر طول چرخه‌ها', ...variation(snapshot) },
  ];
  return { ready: true, rows, needsAttention: rows.some(({ tone }) => tone === 'warning') };
}

type Verdict = Pick<SummaryRow, 'status' | 'tone'>;

function cycleVerdict({ episodes, usualLength }: CycleSnapshot, start: DateKey): Verdict {
  const episode = episodes.find((other) => other.start === start);
  if (episode?.excludedReason) return { status: 'کنار گذاشته شده', tone: 'warning' };
  const unusual = unusualIntervals(episodes, usualLength).includes(start);
  return unusual
    ? { status: 'نیاز به بررسی', tone: 'warning' }
    : { status: 'در محاسبه', tone: 'positive' };
}

function variation({ prediction }: CycleSnapshot): Verdict & Pick<SummaryRow, 'value'> {
  const { observedLengths, predictability, variationDays } = prediction;
  const several = observedLengths.length > 1;
  const value = several
    ? `${Math.min(...observedLengths)} تا ${Math.max(...observedLengths)} روز`
    : observedLengths[0]
      ? `${observedLengths[0]} روز`
      : 'هنوز مشخص نیست';
  if (predictability === 'variable' || (variationDays ?? 0) > REGULAR_VARIATION)
    return { value, status: 'متغیر', tone: 'warning' };
  return several
    ? { value, status: 'نزدیک به هم', tone: 'positive' }
    : { value, status: 'داده کم', tone: 'neutral' };
}
