import type { CycleSnapshot } from 'domain/api/cycle';
import { meaningOf } from 'domain/life/meanings';
import { Card } from '@/core/widgets/Card';
import { insteadOfForecast } from '@/cycle/data/predictionTexts';
import { openPeriodEditor } from '@/cycle/openPeriodEditor';
import { ReportEmpty } from '../kit/ReportEmpty';

type Props = {
  snapshot: CycleSnapshot | undefined;
  /** What to record, and for what, where nothing has been yet. */
  detail: string;
};

/** In place of the hero before the first period, after a pregnancy, and when periods have ended. */
export const NoCycle = ({ snapshot, detail }: Props) => (
  <Card hero>
    <ReportEmpty
      {...wordsOf(snapshot, detail)}
      action={{ label: 'ثبت پریود', onPress: openPeriodEditor }}
    />
  </Card>
);

function wordsOf(snapshot: CycleSnapshot | undefined, detail: string) {
  if (!snapshot || snapshot.life.stage === 'beginning')
    return { title: 'هنوز پریودی ثبت نشده', detail };
  const { life, episodes } = snapshot;
  const { forDoctor, hasCycles } = meaningOf(life.stage);
  const title =
    episodes.length > 0 ? 'بعد از بارداری هنوز پریودی ثبت نشده' : 'هنوز پریودی ثبت نشده';
  return {
    title: (!hasCycles && forDoctor(life)) || title,
    detail: insteadOfForecast(snapshot) ?? detail,
  };
}
