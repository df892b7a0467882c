import type { AccountContext } from 'domain/api/account';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { comingLife } from './comingLife';

type Held = Pick<AccountContext, 'mode' | 'lifeStage' | 'hormonalMethod'>;
const natural: Held = { mode: 'ttc', lifeStage: 'natural', hormonalMethod: 'none' };
const birth = { start: '2025-01-01', end: '2025-03-26', periodsFrom: '2025-02-12' };
const onPill: Held = { mode: 'cycle', lifeStage: 'hormonal', hormonalMethod: 'combined' };
const pregnant: Held = { mode: 'pregnancy', lifeStage: 'pregnancy', hormonalMethod: 'none' };

test.each<[string, Held, ProfileAnswers, string]>([
  ['nothing new', natural, {}, 'changingCycle'],
  ['the pill', natural, { 'contraception.0': ['قرص، چسب یا حلقه'] }, 'combinedPill'],
  ['a baby', natural, { 'postpartum-status.0': ['در حال شیردهی هستم'] }, 'periodsAfterBirth'],
  ['off the pill', onPill, {}, 'awaitingPeriod'],
  [
    'the same, long after a birth',
    onPill,
    { 'postpartum-status.0': ['پس از زایمان هستم و شیر نمی‌دهم'] },
    'awaitingPeriod',
  ],
  ['a pregnancy by mistake', pregnant, {}, 'ownCycle'],
])('%s: the stage is known before the answers are saved', (_, held, answers, stage) => {
  const cycle = cycleSnapshot({
    life: { stage: 'changingCycle' },
    episodes: [{ start: '2026-05-01' }],
    times: [
      { kind: 'told', ...held, start: '0001-01-01', end: null, toldOn: '2026-01-01' },
      ...(held === onPill ? [{ kind: 'afterBirth' as const, ...birth }] : []),
      ...(held === pregnant ? [{ kind: 'pregnant' as const, start: '2026-06-01', end: null }] : []),
    ],
    prediction: { generatedOn: '2026-06-10', estimatedLength: 28 },
  });
  expect(comingLife('cycle', answers, held as AccountContext, cycle).stage).toBe(stage);
});
