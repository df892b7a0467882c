import type { DateKey } from 'domain/dateKeys';
import { MetricTiles } from '../body/MetricTiles';
import type { Entries } from '../figures/days';
import { ReportChapter } from '../kit/ReportChapter';
import { PeriodGaps } from './PeriodGaps';
import { RecentSignals } from './RecentSignals';
import { SignalTrend } from './SignalTrend';

type Props = { entries: Entries; today: DateKey; months: number; periodDays: DateKey[] };

export function PerimenopauseReport({ entries, today, months, periodDays }: Props) {
  return (
    <>
      <RecentSignals entries={entries} today={today} />
      <SignalTrend entries={entries} today={today} months={months} />
      <ReportChapter id="periods" title="پریود">
        <PeriodGaps today={today} periodDays={periodDays} />
      </ReportChapter>
      <ReportChapter id="body" title="بدن">
        <MetricTiles entries={entries} today={today} include={['weight', 'water', 'activity']} />
      </ReportChapter>
    </>
  );
}
