import type { BlockedRange } from 'domain/cycle/pregnancy';
import type { Life } from 'domain/life/stage';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { lastPeriodBeforeTest, lastPeriodIn } from './lastPeriod';

const tested = (since: string): Life => ({ stage: 'bleedingAfterTest', since });
const lost = { start: '2026-03-10', end: '2026-04-20', ending: 'ended' } as const;

test.each<[string, Life, string[], BlockedRange[], string | undefined]>([
  ['blood after the test', tested('2026-05-30'), ['2026-05-01', '2026-06-06'], [], '2026-05-01'],
  ['a spot before the test', tested('2026-05-30'), ['2026-05-01', '2026-05-20'], [], '2026-05-01'],
  ['a spot and no test', { stage: 'ownCycle' }, ['2026-05-01', '2026-06-06'], [], '2026-05-01'],
  ['only blood', tested('2026-05-30'), ['2026-06-06'], [], undefined],
  ['no period since a loss', tested('2026-05-30'), ['2026-03-01'], [lost], undefined],
])('%s is no last period before a pregnancy', (_, life, starts, periodBlockedRanges, expected) => {
  const episodes = starts.map((start) => ({ start }));
  const snapshot = cycleSnapshot({
    life,
    episodes,
    periodBlockedRanges,
    prediction: { generatedOn: '2026-06-10' },
  });
  expect(lastPeriodBeforeTest(snapshot)).toBe(expected);
});

test('what she bleeds after a year without is no last period either', () => {
  const [lastPeriod, start] = ['2025-03-17', '2026-03-17'];
  const snapshot = cycleSnapshot({
    episodes: [{ start: lastPeriod }, { start: '2026-06-10' }],
    times: [{ kind: 'yearWithoutRecord', start, end: null, lastPeriod }],
  });
  expect(lastPeriodIn(snapshot)).toBe(lastPeriod);
});
