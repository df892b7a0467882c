/*
 * Checks comingLife for someone held in ttc mode with a natural stage and no hormonal method, who
 * moves to cycle mode. With no answers she is expected in changingCycle, the stage the snapshot
 * already has; the pill and breastfeeding answers must each lead to another one.
 */
import type { AccountContext } from 'domain/api/account';
import type { CycleSnapshot } from 'domain/api/cycle';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { comingLife } from './comingLife';

const cycle = {
  life: { stage: 'changingCycle' },
  episodes: [{ start: '2026-05-20', contextId: '0-0' }],
  periodBlockedRanges: [],
  prediction: { generatedOn: '2026-06-10', anchorStart: '2026-05-20', periodStart: '2026-06-17' },
} as unknown as CycleSnapshot;
const held = { mode: 'ttc', lifeStage: 'natural', hormonalMethod: 'none' } as AccountContext;

test.each<[string, ProfileAnswers]>([
  ['changingCycle', {}],
  ['combinedPill', { 'contraception.0': ['قرص، چسب یا حلقه'] }],
  ['periodsAfterBirth', { 'postpartum-status.0': ['در حال شیردهی هستم'] }],
])('before the answers are saved she reads that hers is the stage %s', (stage, answers) => {
  expect(comingLife('cycle', answers, held, cycle).stage).toBe(stage);
});
