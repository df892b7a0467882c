/*
 * Checks which journeys are offered, and in which order, for a table of situations on one fixed
 * day. Each row describes a `Moment`; `offered` turns it into a cycle snapshot and at most one
 * thread, runs `assistantOffers` and flattens the result to strings.
 */
import type { AssistantThreadSummary } from 'domain/api/assistant';
import type { ExperienceMode } from 'domain/experience';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { assistantOffers } from './offers';

const today = '2026-03-10';

type Moment = {
  mode?: ExperienceMode;
  symptoms?: string[];
  /** Her latest period start. */
  start?: string;
  pms?: { start: string; end: string };
  /** One earlier conversation: its journey, when it began and how it stands. */
  talk?: [journey: string, startedAt: string, status: string, archived?: boolean];
};

/**
 * An offer that continues a conversation comes out as `cycle-review (t)`, a new one as the bare
 * id, so a single list checks choice, order and thread together.
 */
function offered({ mode = 'cycle', symptoms = [], start, pms, talk }: Moment): string[] {
  const snapshot = cycleSnapshot({
    episodes: start ? [{ start }] : [],
    prediction: {
      phaseSource: 'calendar',
      pmsWindow: pms ?? null,
    },
  });
  // Only the fields read for a single thread are filled in. `updatedAt` is missing, so a second
  // thread would need it for the sort by newest.
  const threads = talk
    ? [
        {
          id: 't',
          archived: talk[3] ?? false,
          journey: { id: talk[0], startedAt: talk[1], status: talk[2] },
        },
      ]
    : [];
  return assistantOffers({
    today,
    mode,
    symptoms,
    snapshot,
    threads: threads as unknown as AssistantThreadSummary[],
  }).map(({ id, threadId }) => (threadId ? `${id} (${threadId})` : id));
}

const noon = `${today}T09:00:00.000Z`;
/** Past midnight in Tehran, and still the day before in UTC. */
const lateEvening = '2026-03-09T21:00:00.000Z';
const yesterday = '2026-03-09T09:00:00.000Z';
/**
 * Today, 10 March, lies inside. The window's start counts as `since`, so a talk finished on 9
 * March still holds back `pms`, whereas a `cycle-review` of that same day doesn't hold back
 * today's.
 */
const window = { start: '2026-03-08', end: '2026-03-12' };

// The last row reaches the limit: the review and three symptom journeys fill four places, and
// `symptom-log`, added after them, is cut.
test.each<[string, Moment, string[]]>([
  ['nothing special', {}, ['app-guide']],
  ['a guide already finished', { talk: ['app-guide', noon, 'completed'] }, []],
  ['a period begins', { start: today }, ['cycle-review']],
  [
    'a review under way',
    { start: today, talk: ['cycle-review', lateEvening, 'active'] },
    ['cycle-review (t)'],
  ],
  [
    'an archived review',
    { start: today, talk: ['cycle-review', noon, 'active', true] },
    ['app-guide'],
  ],
  [
    'a review of yesterday',
    { start: today, talk: ['cycle-review', yesterday, 'completed'] },
    ['cycle-review'],
  ],
  ['before the period', { pms: window }, ['pms']],
  [
    'before the period, talked about',
    { pms: window, talk: ['pms', yesterday, 'completed'] },
    ['app-guide'],
  ],
  [
    'a late period in a pregnancy',
    { mode: 'pregnancy', start: today, symptoms: ['دیرکرد پریود'] },
    ['symptom-log', 'pregnancy'],
  ],
  [
    'pain in a pregnancy',
    { mode: 'pregnancy', symptoms: ['بی‌خوابی', 'دل‌درد'] },
    ['pregnancy', 'sleep', 'symptom-log'],
  ],
  [
    'more than fits',
    { start: today, symptoms: ['دل‌درد', 'بی‌خوابی', 'استرس', 'نوسان خلق'] },
    ['cycle-review', 'period-pain', 'pms', 'sleep'],
  ],
])('%s', (_, moment, ids) => {
  expect(offered(moment)).toEqual(ids);
});
