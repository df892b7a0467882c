/*
 * Checks which life stage, hormonal method and pregnancy dates accountContext derives from a mode
 * and its answers.
 */
import { accountContext } from './accountContext';

const natural = { lifeStage: 'natural', hormonalMethod: 'none' };

// The rows also fix the precedence: a hormonal method outranks postpartum status and
// perimenopause, while a copper IUD counts as no hormonal method and lets breastfeeding through.
test.each([
  ['cycle', {}, natural],
  [
    'cycle',
    { contraception: 'copper_iud', postpartumStatus: 'breastfeeding' },
    { lifeStage: 'breastfeeding', hormonalMethod: 'none' },
  ],
  [
    'cycle',
    { contraception: 'combined', postpartumStatus: 'postpartum' },
    { lifeStage: 'hormonal', hormonalMethod: 'combined' },
  ],
  ['ttc', { lastMenstrualPeriod: '2026-01-01', postpartumStatus: 'none' }, natural],
  [
    'perimenopause',
    { contraception: 'progestin' },
    { lifeStage: 'hormonal', hormonalMethod: 'progestin' },
  ],
  ['perimenopause', {}, { lifeStage: 'perimenopause', hormonalMethod: 'none' }],
] as const)('%s with %o', (mode, answers, expected) => {
  expect(accountContext(mode, answers)).toEqual({ mode, ...expected });
});

test('a pregnancy is dated by its dating alone, else by the last period', () => {
  const pregnancy = { mode: 'pregnancy', lifeStage: 'pregnancy', hormonalMethod: 'none' };
  const answers = { contraception: 'combined', lastMenstrualPeriod: '2026-01-01' } as const;
  const pregnancyDating = { method: 'due_date', date: '2026-10-08' } as const;
  // The combined pill in the answers has no effect here, since a pregnancy is stored with the
  // method "none".
  expect(accountContext('pregnancy', answers)).toEqual({
    ...pregnancy,
    lastMenstrualPeriod: '2026-01-01',
  });
  // A due date is no last period, so the answered 2026-01-01 gives way to null.
  expect(accountContext('pregnancy', { ...answers, pregnancyDating })).toEqual({
    ...pregnancy,
    pregnancyDating,
    lastMenstrualPeriod: null,
  });
});
