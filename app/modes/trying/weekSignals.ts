import type { CycleSnapshot } from 'domain/api/cycle';
import type { DailyEntry } from 'domain/api/daily';
import { cycleDateKind } from 'domain/cycle/dayKinds';
import { addDateDays, type DateKey } from 'domain/dateKeys';
import { dischargeLabels, lhNegative, lhPositive, sexLabels } from 'domain/labels';

export type SignalDay = {
  day: DateKey;
  fertile: boolean;
  test?: 'positive' | 'negative';
  discharge: boolean;
  sex: boolean;
};

function testResult(labels: string[]): SignalDay['test'] {
  if (labels.includes(lhPositive)) return 'positive';
  return labels.includes(lhNegative) ? 'negative' : undefined;
}

/** What the last seven days say about her fertility, oldest first. */
export function weekSignals(
  entries: ReadonlyMap<DateKey, DailyEntry>,
  cycle: Pick<CycleSnapshot, 'prediction' | 'periodDays'> | undefined,
  today: DateKey,
): SignalDay[] {
  return [6, 5, 4, 3, 2, 1, 0].map((back) => {
    const day = addDateDays(today, -back);
    const labels = entries.get(day)?.symptoms ?? [];
    const kind = cycleDateKind(cycle?.prediction, day, cycle?.periodDays ?? []);
    return {
      day,
      fertile: kind === 'fertile' || kind === 'ovulation',
      test: testResult(labels),
      discharge: labels.some((label) => dischargeLabels.includes(label)),
      sex: labels.some((label) => sexLabels.includes(label)),
    };
  });
}
