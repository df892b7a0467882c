import type { CycleSnapshot } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { cycleDateKind } from 'domain/cycle/dayKinds';
import { addDateDays, type DateKey, daysFrom } from 'domain/dateKeys';
import { dischargeLabels, lhNegative, lhPositive, sexLabels } from 'domain/labels';
import { hasAny } from '@/diary/dailyEntry';

export type SignalDay = {
  day: DateKey;
  fertile: boolean;
  test?: 'positive' | 'negative';
  discharge: boolean;
  sex: boolean;
};

function testResult(entry: DailyEntry | undefined): SignalDay['test'] {
  if (hasAny(entry, [lhPositive])) return 'positive';
  return hasAny(entry, [lhNegative]) ? 'negative' : undefined;
}

/** What the last seven days say about her fertility, oldest first. */
export function weekSignals(
  entries: ReadonlyMap<DateKey, DailyEntry>,
  cycle: Pick<CycleSnapshot, 'prediction' | 'periodDays'> | undefined,
  today: DateKey,
): SignalDay[] {
  return daysFrom(addDateDays(today, -6), 7).map((day) => {
    const entry = entries.get(day);
    const kind = cycleDateKind(cycle?.prediction, day, cycle?.periodDays ?? []);
    return {
      day,
      fertile: kind === 'fertile' || kind === 'ovulation',
      test: testResult(entry),
      discharge: hasAny(entry, dischargeLabels),
      sex: hasAny(entry, sexLabels),
    };
  });
}
