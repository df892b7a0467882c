/*
 * Picks the input for the current step and sends what she enters back to the run. Whatever the
 * input, an answer is stored as a list of strings, so datings and numbers are turned into text
 * here and read back by datingIn and wheelValue. Steps without a special kind become a list of
 * choices or, when they have none, an intro page.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import { StyleSheet, View } from 'react-native';
import { selectOnboardingChoice } from '@/core/answers/goals';
import { interestChoices } from '@/core/answers/interests';
import { spacing } from '@/core/design/tokens';
import { lastPeriodBeforeTest } from '@/cycle/rules/lastPeriod';
import { PregnancyDatingField } from '../../dating/PregnancyDatingField';
import { DateField } from '../../kit/DateField';
import { OptionRow } from '../../kit/OptionRow';
import { StepTitle } from '../../kit/StepTitle';
import { WheelPicker } from '../../kit/WheelPicker';
import { datingIn, wheelValue } from '../stepAnswer';
import type { SetupRun } from '../useSetupRun';
import { GoalsPage } from './GoalsPage';
import { IntroPage } from './IntroPage';

type Props = { run: SetupRun; cycle: CycleSnapshot | undefined };

/** The content of one page, by its kind. */
export function StepPage({ run, cycle }: Props) {
  const { step, answer, answers, answerWith, mode } = run;
  const { id, title, text } = step;
  switch (step.kind) {
    case 'grid':
      return <GoalsPage run={run} />;
    // The dating is kept as one JSON string in the list, and clearing it stores an empty list.
    // Without a snapshot there is no last period to offer.
    case 'pregnancy':
      return (
        <>
          <StepTitle title={title} subtitle={text} />
          <PregnancyDatingField
            key={id}
            value={datingIn(answers)}
            lastPeriod={cycle && lastPeriodBeforeTest(cycle)}
            onChange={(dating) => answerWith(dating ? [JSON.stringify(dating)] : [])}
          />
        </>
      );
    // The step's id as key gives each date question a fresh field, so nothing typed or scrolled in
    // one carries over to the next.
    case 'date':
      return (
        <>
          <StepTitle title={title} subtitle={text} />
          <DateField key={id} value={answer[0]} onSelect={(day) => answerWith([day])} />
        </>
      );
    // Turning the wheel to 28 stores ['28'], which wheelValue reads back as 28. With no answer the
    // wheel stands at the step's initial value.
    case 'picker':
      return (
        <>
          <StepTitle title={title} subtitle={text} />
          <View style={styles.wheel}>
            <WheelPicker
              min={step.wheel?.min ?? 0}
              max={step.wheel?.max ?? 0}
              value={wheelValue(step, answers)}
              label={title}
              onChange={(value) => answerWith([String(value)])}
            />
          </View>
        </>
      );
  }
  // Reached only by kinds not handled above. An empty list of choices is still a list and would
  // open the choices page.
  if (!step.choices) return <IntroPage key={id} step={step} mode={mode} />;
  return <ChoicesPage run={run} choices={step.choices} />;
}

type ChoicesProps = { run: SetupRun; choices: string[] };

/**
 * Labels serve as text, key and stored answer at once, so they must be unique within a step.
 */
function ChoicesPage({ run, choices }: ChoicesProps) {
  const { step, answer, mode } = run;
  // Interests are narrowed or arranged by mode and earlier answers through interestChoices; other
  // steps offer their list unchanged.
  const offered = step.id === 'interests' ? interestChoices(mode, choices, run.answers) : choices;
  // The second choice of self-use is submitted at once with its label, without passing through
  // answerWith; any other tap only updates the answer and waits for her to confirm.
  const choose = (label: string) => {
    // Whoever has a companion's code goes on elsewhere, with this one tap.
    if (step.id === 'self-use' && label === choices[1]) run.submit({ answer: [label] });
    else run.answerWith(selectOnboardingChoice(step.id, answer, label, step.multi));
  };
  return (
    <>
      <StepTitle title={step.title} subtitle={step.text} />
      <View style={styles.options}>
        {offered.map((label) => (
          <OptionRow
            key={label}
            label={label}
            description={step.descriptions?.[label]}
            selected={answer.includes(label)}
            onPress={() => choose(label)}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  options: { paddingHorizontal: spacing.xl, paddingVertical: spacing.lg, gap: spacing.sm },
  /** Nearer to the thumb than under the title. */
  wheel: { flex: 1, justifyContent: 'center' },
});
