/*
 * Tests how answers are cut down to one mode and how they are put together again when she
 * switches. The first tests compare both filters, the one for the phone's keys and the one for the
 * account's fields, with the questions of the setup flow. The later ones run
 * restoredExperienceAnswers on a record with two saved experiences of different revisions.
 */
import type { OnboardingRecord } from 'domain/api/account';
import { type ExperienceMode, experienceOrder } from 'domain/experience';
import { answerFields } from './answerFields';
import { onboardingFlow } from './flow';
import { answerLabels } from './labels';
import { answersForMode, onboardingDataForMode, restoredExperienceAnswers } from './modeAnswers';

test.each(experienceOrder)('%s leaves out what only other modes ask', (mode) => {
  const asked = (by: ExperienceMode) => onboardingFlow(by).map(({ id }) => `${id}.0`);
  const askedElsewhere = new Set(experienceOrder.flatMap(asked));
  // What remains is asked by other modes alone, which is just what the filters must drop.
  for (const key of asked(mode)) askedElsewhere.delete(key);
  // Asked by earlier versions, of pregnant women alone.
  if (mode !== 'pregnancy') askedElsewhere.add('last-menstrual-period.0');
  const keys = [...answerFields.map(({ key }) => key), 'pregnancy-dating.0'];
  const hidden = keys.filter((key) => askedElsewhere.has(key));
  // Empty lists are enough, since the filter looks at keys and a skipped question still has its
  // key.
  const kept = answersForMode(mode, Object.fromEntries(keys.map((key) => [key, []])));
  expect(keys.filter((key) => !(key in kept))).toEqual(hidden);

  const fields = [
    ...answerFields.map(({ key, field }) => ({ key, field })),
    { key: 'pregnancy-dating.0', field: 'pregnancyDating' },
  ];
  // The value 1 stands for any answer, because only the presence of the field is checked.
  const data = onboardingDataForMode(
    mode,
    Object.fromEntries(fields.map(({ field }) => [field, 1])),
  );
  expect(fields.filter(({ field }) => !(field in data)).map(({ key }) => key)).toEqual(hidden);
});

test('the keys of hidden questions are no longer skipped ones', () => {
  const answers = { skippedAnswers: ['contraception.0', 'conditions.0'], other: 1 };
  // Contraception is asked in cycle and perimenopause but not in ttc, so its key goes. Conditions
  // is asked in ttc and stays.
  expect(onboardingDataForMode('ttc', answers)).toEqual({
    skippedAnswers: ['conditions.0'],
    other: 1,
  });
});

describe('a switch begins with', () => {
  // The revisions give the age of each set: ttc is the oldest with 3, then cycle with 4, and the
  // current answers are the newest with 5.
  const record: OnboardingRecord = {
    revision: 5,
    step: 'complete',
    completedAt: null,
    answers: { goals: ['track_cycle'], cycleLength: 29, contraception: 'condom' },
    savedExperiences: {
      ttc: {
        revision: 3,
        answers: { goals: ['conceive'], cycleLength: 31, conceiveDuration: 'just_started' },
      },
      cycle: { revision: 4, answers: { cycleLength: 30, bleedingLength: 4 } },
    },
  };

  test("the mode's own answers and the newest shared ones", () => {
    // The cycle length goes from 31 to 30 to 29 as newer sets overwrite older ones. The period
    // length comes from the saved cycle answers, the only ones that have it. The condom is copied
    // as well but dropped at the end, as ttc does not ask about it.
    expect(restoredExperienceAnswers('ttc', record)).toEqual({
      'goals.0': [answerLabels.goals.track_cycle],
      'ttc-duration.0': [answerLabels.conceiveDuration.just_started],
      'cycle-length.0': ['29'],
      'period-length.0': ['4'],
    });
  });

  test('everything, when the current answers are already of that mode', () => {
    expect(restoredExperienceAnswers('cycle', record)['contraception.0']).toEqual([
      answerLabels.contraception.condom,
    ]);
  });

  test('the contraception that she named last, in whichever mode', () => {
    const answers = { goals: ['perimenopause' as const], contraception: 'hormonal_iud' as const };
    expect(restoredExperienceAnswers('cycle', { ...record, answers })['contraception.0']).toEqual([
      answerLabels.contraception.hormonal_iud,
    ]);
  });

  test('nothing of a pregnancy that only the account of another mode holds', () => {
    const pregnancyDating = { method: 'lmp', date: '2026-01-01' } as const;
    const answers = { pregnancyDating, lastMenstrualPeriod: '2026-01-01' };
    // The path is an array because a plain string would be split at the dot in the key.
    expect(restoredExperienceAnswers('pregnancy', { ...record, answers })).not.toHaveProperty([
      'pregnancy-dating.0',
    ]);
  });
});
