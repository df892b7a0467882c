/*
 * Checks how taps change a selection and how goals and modes determine each other.
 */
import { features } from '@/core/features';
import { experienceFromGoals, selectOnboardingChoice, withPrimaryGoal } from './goals';
import { answerLabels } from './labels';

const { goals, conditions, cycleEffects } = answerLabels;

test('there is one main goal at a time, and tapping it again keeps it', () => {
  // Passes true for a multiple choice, since goals allow several labels although only one may be a
  // main goal.
  const tap = (selection: string[], label: string) =>
    selectOnboardingChoice('goals', selection, label, true);
  expect(tap([goals.conceive, goals.weight], goals.track_pregnancy)).toEqual([
    goals.weight,
    goals.track_pregnancy,
  ]);
  expect(tap([goals.track_cycle], goals.track_cycle)).toEqual([goals.track_cycle]);
  // Weight is no main goal, so a second tap removes it.
  expect(tap([goals.track_cycle, goals.weight], goals.weight)).toEqual([goals.track_cycle]);
});

test('"none" and "not sure" stand alone among conditions, and only there', () => {
  // Each step goes on from the selection that the one before it left; the last one taps "not sure"
  // again and empties it.
  let selection = [conditions.pcos, conditions.uti];
  const steps = [
    [conditions.none, [conditions.none]],
    [conditions.pcos, [conditions.pcos]],
    [conditions.unknown, [conditions.unknown]],
    [conditions.unknown, []],
  ] as const;
  for (const [label, after] of steps) {
    selection = selectOnboardingChoice('conditions', selection, label, true);
    expect(selection).toEqual(after);
  }
  // The effects question has a "none" as well, but is not among those with exclusive choices, so
  // the label is simply added.
  expect(
    selectOnboardingChoice('cycle-effects', [cycleEffects.skin], cycleEffects.none, true),
  ).toEqual([cycleEffects.skin, cycleEffects.none]);
});

test('a single choice is replaced and never emptied', () => {
  expect(selectOnboardingChoice('cycle-regular', ['بله'], 'نه')).toEqual(['نه']);
  expect(selectOnboardingChoice('cycle-regular', ['نه'], 'نه')).toEqual(['نه']);
});

test('the goals decide the mode, whatever their order', () => {
  expect(experienceFromGoals([goals.conceive, goals.track_pregnancy])).toBe('pregnancy');
  expect(experienceFromGoals([goals.weight, goals.conceive])).toBe('ttc');
  // While the feature is off, its goal falls back to the cycle mode.
  expect(experienceFromGoals([goals.perimenopause])).toBe('cycle');
  // The flag is read at each call, so replacing the property takes effect without loading the
  // module again.
  const flag = jest.replaceProperty(features, 'perimenopause', true);
  expect(experienceFromGoals([goals.perimenopause])).toBe('perimenopause');
  flag.restore();
});

test("a mode's goal comes first and drives out the others", () => {
  expect(withPrimaryGoal([goals.weight, goals.track_pregnancy], 'ttc')).toEqual([
    goals.conceive,
    goals.weight,
  ]);
});
