import type { CycleSnapshot } from 'domain/api/cycle';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { hasPrimaryGoal } from '@/core/answers/goals';
import { isUnderage } from '@/core/answers/underage';
import { spacing } from '@/core/design/tokens';
import { PrimaryPill } from '../kit/PrimaryPill';
import { StepFrame } from '../kit/StepFrame';
import { StepHeader } from '../kit/StepHeader';
import { StepScroll } from '../kit/StepScroll';
import { useOnceWheelsRest } from '../kit/turningWheels';
import { StepPage } from './pages/StepPage';
import { Unknown } from './pages/Unknown';
import { datingIn } from './stepAnswer';
import type { SetupRun } from './useSetupRun';

type Props = {
  run: SetupRun;
  cycle: CycleSnapshot | undefined;
  /** Shows all she said. */
  review: ReactElement;
  /** What the last button says. */
  finish: string;
};

/** One question, or the review of all, with the button that leads on. */
export function SetupPage({ run, cycle, review, finish }: Props) {
  const { step, busy } = run;
  const confirm = useOnceWheelsRest(() => run.submit());
  return (
    <StepFrame page={step.id}>
      <SetupHeader run={run} />
      <StepScroll
        key={step.id}
        contentContainerStyle={styles.content}
        pointerEvents={busy ? 'none' : undefined}
      >
        {step.kind === 'review' ? review : <StepPage run={run} cycle={cycle} />}
      </StepScroll>
      {step.unknown && <Unknown label={unknownLabel(run)} busy={busy} onPress={run.skip} />}
      <PrimaryPill
        title={run.isLast ? finish : buttonTitle(run)}
        busy={busy}
        disabled={isUnanswered(run)}
        onPress={confirm}
      />
    </StepFrame>
  );
}

export const SetupHeader = ({ run }: { run: SetupRun }) => (
  <StepHeader
    current={run.index + 1}
    total={run.total}
    busy={run.busy}
    onBack={run.back}
    onSkip={run.step.optional ? run.skip : undefined}
  />
);

function buttonTitle({ editing, step }: SetupRun): string {
  if (editing) return 'ذخیره و بازگشت به مرور';
  return step.kind === 'picker' ? 'تأیید و ادامه' : 'ادامه';
}

/** A girl may still wait for her first period. */
const unknownLabel = ({ mode, step, answers }: SetupRun): string =>
  step.id === 'last-period' && isUnderage(mode, answers)
    ? 'هنوز پریود نشده‌ام، یا یادم نیست'
    : 'نمی‌دانم، بعداً ثبت می‌کنم';

/** A wheel always shows an answer, and of several choices none may be hers. */
function isUnanswered({ step, answer, answers }: SetupRun): boolean {
  if (step.kind === 'grid') return !hasPrimaryGoal(answer);
  if (step.kind === 'pregnancy') return !datingIn(answers);
  if (step.kind === 'date') return !answer[0];
  return step.kind === undefined && !!step.choices && !step.multi && answer.length === 0;
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: spacing.xl },
});
