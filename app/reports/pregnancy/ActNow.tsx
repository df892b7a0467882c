import { openPregnancyEnd } from '@/core/navigation/openPregnancyEnd';
import { Card } from '@/core/widgets/Card';
import { ReportEmpty } from '../kit/ReportEmpty';

/** From the due date on: what she has to do, and only then the question whether the child is born. */
export const ActNow = ({ what }: { what: string }) => (
  <Card hero>
    <ReportEmpty
      title={what}
      detail="وضعیت بارداری‌ات تغییر کرده؟"
      action={{ label: 'ثبت وضعیت', onPress: openPregnancyEnd }}
    />
  </Card>
);
