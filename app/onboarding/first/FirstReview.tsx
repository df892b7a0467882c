import type { CycleSnapshot } from 'domain/api/cycle';
import { StepTitle } from '../kit/StepTitle';
import { AnswerRows, reviewedSteps } from '../setup/pages/AnswerRows';
import { ReviewEstimate } from '../setup/pages/ReviewEstimate';
import type { SetupRun } from '../setup/useSetupRun';

type Props = { run: SetupRun; cycle: CycleSnapshot | undefined };

/** All she said, and what it leads to. */
export const FirstReview = ({ run, cycle }: Props) => (
  <>
    <StepTitle title={run.step.title} subtitle={run.step.text} />
    <ReviewEstimate mode={run.mode} answers={run.answers} cycle={cycle} />
    <AnswerRows run={run} steps={reviewedSteps(run.mode)} answers={run.answers} onEdit={run.edit} />
  </>
);
