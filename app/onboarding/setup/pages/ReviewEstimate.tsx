/*
 * Chooses the estimate and the note that suit the mode. A pregnancy is dated from the answers
 * alone, while the other modes go through estimateOf and depend on the cycle snapshot.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import type { ExperienceMode } from 'domain/experience';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { useToday } from '@/core/useToday';
import { datingSummary } from '../../dating/datingSummary';
import { estimateOf } from '../estimate';
import { datingIn } from '../stepAnswer';
import { calendarEstimate, EstimateCard, noContraception } from './EstimateCard';

type Props = { mode: ExperienceMode; answers: ProfileAnswers; cycle: CycleSnapshot | undefined };

/** How far she is, or when the next period or the fertile days come. */
export function ReviewEstimate({ mode, answers, cycle }: Props) {
  const today = useToday();
  if (mode === 'pregnancy')
    return (
      <EstimateCard
        estimate={datingSummary(datingIn(answers), today)}
        note="محاسبهٔ کلوا جای ارزیابی و تاریخ‌گذاری پزشک را نمی‌گیرد."
      />
    );
  const { date, reason } = estimateOf(mode, cycle, today);
  // Testing date against undefined tells the two forms of Estimate apart, so reason is known to be
  // a string here. No calendar estimate is shown, so only the note on contraception goes with it.
  if (date === undefined) return <EstimateCard estimate={reason} note={noContraception} />;
  const title = mode === 'ttc' ? 'پنجرهٔ باروری تخمینی' : 'پریود بعدی (تخمینی)';
  return <EstimateCard estimate={`${title}: ${date}`} note={calendarEstimate} />;
}
