import type { Story } from 'domain/api/content';
import { fallbackStory } from './fallbackStory';
import {
  type RankingContext,
  rankedInsights,
  savedInsightRow,
  storiesForDay,
  textFraction,
} from './storyRanking';

const story = (id: string, parts: Partial<Story> = {}): Story => ({
  ...fallbackStory,
  id,
  ...parts,
});

const context: RankingContext = {
  mode: 'cycle',
  phase: 'period',
  date: '2026-06-10',
  seen: [],
  day: { when: 'today', cycleDay: 2, estimated: false },
  loggedTopics: [],
  interestTopics: [],
};
const ranked = (stories: Story[], change: Partial<RankingContext> = {}, limit?: number) =>
  rankedInsights(stories, { ...context, ...change }, limit).map(({ id }) => id);

test('the turn of the stories is the same on every phone', () => {
  expect(textFraction('abc')).toBeCloseTo(0.613210309529677, 15);
});

test('a story of another goal, phase or day is never shown', () => {
  const stories = [
    story('any'),
    story('trying', { modes: ['ttc'] }),
    story('before', { phases: ['pms'] }),
    story('later', { windows: [{ anchor: 'cycleDay', from: 3, to: 9 }] }),
    story('now', { phases: ['period'], windows: [{ anchor: 'cycleDay', from: 1, to: 2 }] }),
  ];
  const ids = (phase?: 'period') =>
    storiesForDay(stories, 'cycle', phase, context.day).map(({ id }) => id);
  expect(ids('period')).toEqual(['now', 'any']);
  expect(ids()).toEqual(['any']);
});

test('what fits her day comes first, what she has seen last, and not the same thing twice', () => {
  const stories = [
    story('plain'),
    story('headache', { topics: ['headache'] }),
    story('more-headache', { topics: ['headache'] }),
    story('phase', { phases: ['period'] }),
  ];
  const loggedTopics = ['headache'];
  expect(ranked(stories, { loggedTopics, seen: ['more-headache'] })).toEqual([
    'phase',
    'headache',
    'plain',
    'more-headache',
  ]);
  // A day to come has no log.
  const future = { when: 'future', estimated: true } as const;
  expect(ranked(stories, { loggedTopics, day: future }, 1)).toEqual(['phase']);

  const alike = [
    story('one', { topics: ['sleep'], modes: ['cycle'] }),
    story('two', { topics: ['sleep'], modes: ['cycle'] }),
    story('other', { topics: ['nutrition'] }),
  ];
  expect(ranked(alike, { interestTopics: ['nutrition'] }, 2)).toContain('other');
});

test('whoever has read them all begins again with what she read longest ago', () => {
  const stories = [story('phase', { phases: ['period'] }), story('one'), story('two')];
  expect(ranked(stories, { seen: ['phase', 'two', 'one'] })).toEqual(['one', 'phase', 'two']);
});

test('a kept row is shown again only while all of it fits', () => {
  const stories = [story('a'), story('b')];
  expect(savedInsightRow(['b', 'a'], stories)).toEqual([stories[1], stories[0]]);
  expect(savedInsightRow(['b', 'gone'], stories)).toBeUndefined();
});
