import { Card } from '@/core/Card';
import { openPeriodEditor } from '@/cycle/openPeriodEditor';
import { ReportEmpty } from '../kit/ReportEmpty';

/** In place of the hero until her first period is recorded. */
export function NoPeriodYet({ detail }: { detail: string }) {
  return (
    <Card hero>
      <ReportEmpty
        title="هنوز پریودی ثبت نشده"
        detail={detail}
        action={{ label: 'ثبت پریود', onPress: openPeriodEditor }}
      />
    </Card>
  );
}
