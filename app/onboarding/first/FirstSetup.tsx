import { useAccountStore } from '@/core/account/accountStore';
import { useCycle } from '@/cycle/data/useCycle';
import { onboardingResult } from '../phaseResult';
import { PhaseReveal } from '../reveals/PhaseReveal';
import { ReminderReveal } from '../reveals/ReminderReveal';
import { reminderEstimate } from '../reveals/reminderEstimate';
import { AccountNotReady } from '../setup/pages/AccountNotReady';
import { SetupHeader, SetupPage } from '../setup/SetupPage';
import { FirstReview } from './FirstReview';
import { useFirstSetup } from './useFirstSetup';

/** What Kelva asks of somebody new, and what it can tell her at once. */
export function FirstSetup() {
  const ready = useAccountStore(({ connected, onboarding }) => connected && !!onboarding);
  const { data, today, loading, error, retry } = useCycle();
  const run = useFirstSetup();
  if (!ready) return <AccountNotReady />;

  const { mode, step, busy, answers, submit } = run;
  const failed = error && !data;
  const header = <SetupHeader run={run} />;
  if (step.reveal)
    return (
      <PhaseReveal
        key={step.id}
        result={onboardingResult(data, today, loading, failed)}
        header={header}
        busy={busy}
        onNext={() => submit()}
        onReview={run.review}
        onRetry={retry}
      />
    );
  if (step.requestPermission && mode !== 'perimenopause')
    return (
      <ReminderReveal
        key={step.id}
        header={header}
        busy={busy}
        description={step.text}
        {...reminderEstimate(mode, data, answers, today, failed)}
        onEnable={() => submit({ answer: step.choices?.slice(0, 1) })}
        onSkip={() => submit({ answer: step.choices?.slice(1, 2) })}
      />
    );
  return (
    <SetupPage
      run={run}
      cycle={data}
      review={<FirstReview run={run} cycle={data} />}
      finish="شروع"
    />
  );
}
