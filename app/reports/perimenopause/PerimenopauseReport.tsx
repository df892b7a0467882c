/*
 * Puts the parts of the report in a fixed order: recent signs, their trend, then the chapters on
 * periods and the body. It works nothing out itself and hands the same `today` to each part, so
 * they all end on the same day. Only the trend gets `months`; the other parts are not told the
 * chosen range.
 */
import type { DateKey } from 'domain/dateKeys';
import { MetricTiles } from '../body/MetricTiles';
import type { Entries } from '../figures/days';
import { ReportChapter } from '../kit/ReportChapter';
import { PeriodGaps } from './PeriodGaps';
import { RecentSignals } from './RecentSignals';
import { SignalTrend } from './SignalTrend';

/** `starts` are the first days of her periods. */
type Props = { entries: Entries; today: DateKey; months: number; starts: DateKey[] };

export function PerimenopauseReport({ entries, today, months, starts }: Props) {
  return (
    <>
      <RecentSignals entries={entries} today={today} />
      <SignalTrend entries={entries} today={today} months={months} />
      <ReportChapter id="periods" title="پریود">
        <PeriodGaps today={today} starts={starts} />
      </ReportChapter>
      <ReportChapter id="body" title="بدن">
        <MetricTiles entries={entries} today={today} include={['weight', 'water', 'activity']} />
      </ReportChapter>
    </>
  );
}
