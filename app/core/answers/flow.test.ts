/*
 * Fixes the order of the setup steps in each mode, how a stored step id leads back into the flow,
 * and how the range of birth years follows the calendar.
 */
import { experienceOrder } from 'domain/experience';
import { onboardingFlow } from './flow';
import { onboardingStepId, onboardingStepIndex } from './stepOrder';
import { taskById } from './tasks';

test.each([
  [
    'cycle',
    'self-use goals birth-year experience-intro postpartum-status cycle-regular last-period period-length cycle-length contraception conditions interests review cycle-phase period-reminder ready',
  ],
  [
    'ttc',
    'self-use goals birth-year experience-intro postpartum-status cycle-regular last-period period-length cycle-length recent-contraception ttc-duration conditions interests review cycle-phase fertile-reminder ready',
  ],
  [
    'pregnancy',
    'self-use goals birth-year experience-intro pregnancy-dating first-pregnancy interests review pregnancy-reminder ready',
  ],
  [
    'perimenopause',
    'self-use goals birth-year experience-intro cycle-regular last-period period-length cycle-length contraception perimenopause-symptoms conditions interests review check-in-reminder ready',
  ],
] as const)('the steps of %s', (mode, ids) => {
  expect(
    onboardingFlow(mode)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(ids);
});

// The flow takes its order from the steps, while the lookups come from stepOrder; this test fails
// when the two disagree.
test('every step is found again by its id', () => {
  for (const mode of experienceOrder)
    for (const [position, { id }] of onboardingFlow(mode).entries()) {
      expect(onboardingStepId(mode, position)).toBe(id);
      expect(onboardingStepIndex(mode, id)).toBe(position);
    }
});

// A stored id need not be a step of the mode. Some ids lead to a related step, as "cycle-lengths"
// to "period-length"; those with no counterpart in the mode lead to the first step.
test.each([
  ['pregnancy', 'complete', 'ready'],
  ['pregnancy', 'last-menstrual-period', 'pregnancy-dating'],
  ['cycle', 'last-menstrual-period', 'self-use'],
  ['cycle', 'cycle-lengths', 'period-length'],
  ['cycle', 'intro-12', 'experience-intro'],
  ['cycle', 'ttc-duration', 'self-use'],
  ['cycle', 'partner', 'self-use'],
] as const)('%s goes on after "%s" at "%s"', (mode, storedId, id) => {
  expect(onboardingStepId(mode, onboardingStepIndex(mode, storedId))).toBe(id);
});

test('the youngest birth year moves on with the new year in Tehran', () => {
  const latestYear = () =>
    onboardingFlow('cycle').find(({ id }) => id === 'birth-year')?.wheel?.max;
  // Tehran is three and a half hours ahead of UTC, so this is 23:30 on the last day of 1405, and
  // an hour later it is 00:30 in 1406.
  jest.useFakeTimers({ now: new Date('2027-03-20T20:00:00Z') });
  expect(latestYear()).toBe(1392);
  jest.setSystemTime(new Date('2027-03-20T21:00:00Z'));
  expect(latestYear()).toBe(1393);
  // The task's own definition still ends at 1392: only the flow follows the clock.
  expect(taskById('birth-year')?.fields).toEqual([
    { kind: 'wheel', wheel: { min: 1320, max: 1392, initial: 1380 } },
  ]);
  jest.useRealTimers();
});
