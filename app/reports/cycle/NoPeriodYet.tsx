import { openPeriodEditor } from '../body/openLog';
import { ReportCard } from '../kit/ReportCard';
import { ReportEmpty } from '../kit/ReportEmpty';

/** In place of the hero until her first period is recorded. */
export function NoPeriodYet({ detail }: { detail: string }) {
  return (
    <ReportCard hero>
      <ReportEmpty
        title="هنوز پریودی ثبت نشده"
        detail={detail}
        action={{ label: 'ثبت پریود', onPress: openPeriodEditor }}
      />
    </ReportCard>
  );
}
