import type { AccountContext, OnboardingRecord } from 'domain/api/account';
import { type PregnancyExit, validPregnancyDating } from 'domain/cycle/pregnancy';
import type { ExperienceMode } from 'domain/experience';
import { useState } from 'react';
import { answerLabels } from '@/core/answers/labels';
import { restoredExperienceAnswers } from '@/core/answers/modeAnswers';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { JournalHeader } from '@/core/journal/JournalHeader';
import { leaveScreen } from '@/core/leaveScreen';
import { useToday } from '@/core/useToday';
import { datingSummary } from '../dating/datingSummary';
import { PrimaryPill } from '../kit/PrimaryPill';
import { StepFrame } from '../kit/StepFrame';
import { StepScroll } from '../kit/StepScroll';
import { SetupScreen } from '../setup/SetupScreen';
import { datingIn } from '../setup/stepAnswer';
import { type PregnancyChoice, PregnancyEnd, PregnancyResume } from './PregnancyQuestions';

type Props = {
  mode: ExperienceMode;
  datingOnly: boolean;
  snapshot: OnboardingRecord;
  context: AccountContext | undefined;
  onReload: () => void;
};

/** A birth or a loss, and no mistake that she took back. */
const isEnd = (exit: PregnancyExit | null | undefined): boolean =>
  exit?.reason === 'birth' || exit?.reason === 'ended';

type Beginning = {
  newPregnancy: boolean;
  wasPregnant: boolean;
  newTrying: boolean;
  afterTrying: boolean;
  exit: PregnancyExit | undefined;
};

/** The answers that a switch starts from, without those that no longer hold. */
function startingAnswers(
  restored: ProfileAnswers,
  { newPregnancy, wasPregnant, newTrying, afterTrying, exit }: Beginning,
): ProfileAnswers {
  const answers = { ...restored };
  // How long she has been trying, and what she had left off for it, was told of another time.
  if (newTrying)
    for (const key of ['ttc-duration.0', 'recent-contraception.0']) delete answers[key];
  if (newPregnancy)
    for (const key of ['pregnancy-dating.0', 'last-menstrual-period.0', 'first-pregnancy.0'])
      delete answers[key];
  // Nobody asks whoever gave birth or lost a child whether this is her first pregnancy.
  if (newPregnancy && wasPregnant) answers['first-pregnancy.0'] = [answerLabels.firstPregnancy.no];
  const isOver = isEnd(exit);
  // After a birth or a loss nobody asks when her last period was.
  if (isOver) answers['last-period.0'] = [];
  // The contraception that she named before is one that she gave up.
  if (isOver || afterTrying) delete answers['contraception.0'];
  // Whether she is breastfeeding is asked anew: what she said before tells of an earlier time.
  if (exit?.reason === 'birth') delete answers['postpartum-status.0'];
  if (exit?.reason === 'ended') {
    // Nobody asks whoever lost a pregnancy whether she is breastfeeding, or how she avoids another.
    answers['postpartum-status.0'] ??= [];
    answers['contraception.0'] = [];
  }
  return answers;
}

/** Asks first how a pregnancy ended, or whether it is the same one; then what the goal needs. */
export function SwitchDraft({ mode, datingOnly, snapshot, context, onReload }: Props) {
  const today = useToday();
  const [restored] = useState(() => restoredExperienceAnswers(mode, snapshot));
  const [held] = useState(context);
  const [expectedRevisions] = useState({
    onboardingRevision: snapshot.revision,
    contextRevision: context?.revision ?? 0,
  });
  const [exit, setExit] = useState<PregnancyExit>();
  const [choice, setChoice] = useState<PregnancyChoice>();
  const [confirmed, setConfirmed] = useState(false);

  const leaving = held?.mode === 'pregnancy' && mode !== 'pregnancy';
  const entering = held?.mode !== 'pregnancy' && mode === 'pregnancy';
  const dating = datingIn(restored);
  const resumable =
    entering && !held?.pregnancyExit && dating !== undefined && validPregnancyDating(dating, today);

  if (confirmed || (!leaving && !resumable)) {
    const newPregnancy = entering && choice !== 'resume';
    const wasPregnant = isEnd(held?.pregnancyExit);
    const newTrying = mode === 'ttc' && held?.mode !== mode;
    const afterTrying = held?.mode === 'ttc' && mode !== held.mode;
    return (
      <SetupScreen
        targetMode={mode}
        datingOnly={datingOnly}
        restoredAnswers={startingAnswers(restored, {
          newPregnancy,
          wasPregnant,
          newTrying,
          afterTrying,
          exit,
        })}
        expectedRevisions={expectedRevisions}
        pregnancyExit={exit}
        forceDating={newPregnancy}
        onReload={onReload}
        onSwitchBack={() => {
          if (confirmed) setConfirmed(false);
          else leaveScreen();
        }}
      />
    );
  }
  return (
    <StepFrame>
      <JournalHeader title="تغییر هدف" />
      <StepScroll>
        {leaving ? (
          <PregnancyEnd exit={exit} onChange={setExit} />
        ) : (
          <PregnancyResume
            summary={datingSummary(dating, today)}
            choice={choice}
            onChange={setChoice}
          />
        )}
      </StepScroll>
      <PrimaryPill
        title="ادامه"
        disabled={leaving ? !exit : !choice}
        onPress={() => setConfirmed(true)}
      />
    </StepFrame>
  );
}
