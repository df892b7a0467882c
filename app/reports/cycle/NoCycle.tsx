import type { CycleSnapshot } from 'domain/api/cycle';
import { meaningOf } from 'domain/life/meanings';
import { openPeriodEditor } from '@/core/navigation/openPeriodEditor';
import { Card } from '@/core/widgets/Card';
import { insteadOfForecast } from '@/cycle/rules/predictionTexts';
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
  const nothingYet = { title: 'هنوز پریودی ثبت نشده', detail };
  if (!snapshot) return nothingYet;
  const { life, episodes } = snapshot;
  const { forDoctor, hasCycles, openQuestion } = meaningOf(life.stage);
  if (openQuestion === 'firstPeriod') return nothingYet;
  const title =
    episodes.length > 0 ? 'بعد از بارداری هنوز پریودی ثبت نشده' : 'هنوز پریودی ثبت نشده';
  return {
    title: (!hasCycles && forDoctor(life)) || title,
    detail: insteadOfForecast(snapshot) ?? detail,
  };
}
