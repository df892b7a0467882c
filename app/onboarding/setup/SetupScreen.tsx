import { StyleSheet } from 'react-native';
import { useAccountStore } from '@/core/accountStore';
import { hasPrimaryGoal } from '@/core/answers/goals';
import { isUnderage } from '@/core/answers/underage';
import { spacing } from '@/core/tokens';
import { useCycle } from '@/cycle/data/useCycle';
import { useHardwareBack } from '@/platform/hardwareBack';
import { useUnsavedWork } from '@/platform/unsavedWork';
import { PrimaryPill } from '../kit/PrimaryPill';
import { StepFrame } from '../kit/StepFrame';
import { StepHeader } from '../kit/StepHeader';
import { StepScroll } from '../kit/StepScroll';
import { useOnceWheelsRest } from '../kit/turningWheels';
import { onboardingResult } from '../phaseResult';
import { PhaseReveal } from '../reveals/PhaseReveal';
import { ReminderReveal } from '../reveals/ReminderReveal';
import { reminderEstimate } from '../reveals/reminderEstimate';
import { AccountNotReady } from './pages/AccountNotReady';
import { StepPage } from './pages/StepPage';
import { Unknown } from './pages/Unknown';
import { datingIn } from './stepAnswer';
import { type SetupProps, type SetupRun, useSetupRun } from './useSetupRun';

/** Asks her questions, one page at a time. */
export function SetupScreen(props: SetupProps) {
  const ready = useAccountStore(({ connected, onboarding }) => connected && !!onboarding);
  const cycle = useCycle();
  const run = useSetupRun(props);
  const { mode, step, busy } = run;
  useUnsavedWork(run.unsaved);
  useHardwareBack(() => {
    run.back();
    return true;
  });
  const confirm = useOnceWheelsRest(() => run.submit());
  if (!ready) return <AccountNotReady />;

  const { today } = cycle;
  const failed = cycle.error && !cycle.data;
  const skip = () => run.submit({ answer: [], skip: true });
  const header = (
    <StepHeader
      current={run.index + 1}
      total={run.total}
      busy={busy}
      onBack={run.back}
      onSkip={step.optional ? skip : undefined}
    />
  );

  if (step.reveal)
    return (
      <PhaseReveal
        key={step.id}
        result={onboardingResult(cycle.data, today, cycle.loading, failed)}
        header={header}
        busy={busy}
        onNext={() => run.submit()}
        onReview={run.review}
        onRetry={cycle.retry}
      />
    );
  if (step.requestPermission && mode !== 'perimenopause')
    return (
      <ReminderReveal
        key={step.id}
        header={header}
        busy={busy}
        description={step.text}
        {...reminderEstimate(mode, cycle.data, run.answers, today, failed)}
        onEnable={() => run.submit({ answer: step.choices?.slice(0, 1) })}
        onSkip={() => run.submit({ answer: step.choices?.slice(1, 2) })}
      />
    );
  return (
    <StepFrame page={step.id}>
      {header}
      <StepScroll
        key={step.id}
        contentContainerStyle={styles.content}
        pointerEvents={busy ? 'none' : undefined}
      >
        <StepPage {...props} run={run} cycle={cycle.data} />
      </StepScroll>
      {step.unknown && <Unknown label={unknownLabel(run)} busy={busy} onPress={skip} />}
      <PrimaryPill
        title={buttonTitle(run)}
        busy={busy}
        disabled={isUnanswered(run)}
        onPress={confirm}
      />
    </StepFrame>
  );
}

function buttonTitle({ editing, isLast, switching, step }: SetupRun): string {
  if (editing) return 'ذخیره و بازگشت به مرور';
  if (isLast) return switching ? 'تأیید و ذخیره' : 'شروع';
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
