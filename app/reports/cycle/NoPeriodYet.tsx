import type { CycleSnapshot } from 'domain/api/cycle';
import { Card } from '@/core/Card';
import { insteadOfForecast } from '@/cycle/data/predictionTexts';
import { openPeriodEditor } from '@/cycle/openPeriodEditor';
import { ReportEmpty } from '../kit/ReportEmpty';

type Props = {
  snapshot: CycleSnapshot | undefined;
  /** What to record, and for what, where nothing has been yet. */
  detail: string;
};

/** In place of the hero until her first period, or the first one after a pregnancy, is recorded. */
export function NoPeriodYet({ snapshot, detail }: Props) {
  const words = snapshot?.periodBlockedRanges.length
    ? {
        title: 'بعد از بارداری هنوز پریودی ثبت نشده',
        detail: insteadOfForecast(snapshot) ?? detail,
      }
    : { title: 'هنوز پریودی ثبت نشده', detail };
  return (
    <Card hero>
      <ReportEmpty {...words} action={{ label: 'ثبت پریود', onPress: openPeriodEditor }} />
    </Card>
  );
}
