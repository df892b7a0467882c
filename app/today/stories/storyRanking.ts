import type { Story, StoryPhase, StoryTint } from 'domain/api/content';
import { storyTints } from 'domain/content';
import type { DateKey } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { matchingWindow, type StoryDay } from './storyDay';

/** The stories that may be shown on a day, those of a phase first. */
export function storiesForDay(
  stories: Story[],
  mode: ExperienceMode,
  phase: StoryPhase | undefined,
  day?: StoryDay,
): Story[] {
  const fitting = stories.filter(
    ({ modes, phases, windows }) =>
      (modes.length === 0 || modes.includes(mode)) &&
      (phases.length === 0 || (phase !== undefined && phases.includes(phase))) &&
      (windows.length === 0 || matchingWindow(windows, day) !== undefined),
  );
  const ofPhase = ({ phases }: Story) => phases.length > 0;
  return [...fitting.filter(ofPhase), ...fitting.filter((story) => !ofPhase(story))];
}

export type RankingContext = {
  mode: ExperienceMode;
  phase?: StoryPhase;
  date: DateKey;
  seen: string[];
  day?: StoryDay;
  /** Topics of what she logged that day. */
  loggedTopics: string[];
  interestTopics: string[];
  /** Topics of what comes back on this day of the cycle. */
  patternTopics?: string[];
  affinity?: Record<string, number>;
};

const SHARED_TOPIC_COST = 1.5;

/** The day's row: what fits best first, but not the same thing twice. */
export function rankedInsights(stories: Story[], context: RankingContext, limit = 8): Story[] {
  const { mode, phase, day } = context;
  const remaining = storiesForDay(stories, mode, phase, day).map((story) => ({
    story,
    weight: storyWeight(story, context),
  }));
  const row: Story[] = [];
  while (row.length < limit && remaining.length > 0) {
    const scores = remaining.map(
      ({ story, weight }) =>
        weight - SHARED_TOPIC_COST * row.filter((picked) => isAkin(story, picked)).length,
    );
    const best = scores.indexOf(Math.max(...scores));
    row.push(...remaining.splice(best, 1).map(({ story }) => story));
  }
  return row;
}

const isAkin = (one: Story, other: Story) =>
  (one.articleId !== null && one.articleId === other.articleId) ||
  one.topics.some((topic) => other.topics.includes(topic));

function storyWeight(story: Story, context: RankingContext): number {
  const { mode, phase, date, seen, day, affinity = {} } = context;
  const shared = (topics: string[] = []) =>
    Math.min(2, story.topics.filter((topic) => topics.includes(topic)).length);
  const liking = story.topics.reduce((sum, topic) => sum + (affinity[topic] ?? 0), 0);

  let weight = dayRotation(date, story.id);
  if (phase && story.phases.includes(phase)) weight += 6;
  const window = matchingWindow(story.windows, day);
  if (window) weight += window.to - window.from <= 2 ? 8 : 6;
  if (day?.when !== 'future') weight += 4 * shared(context.loggedTopics);
  weight += 3 * shared(context.patternTopics);
  weight += 2 * shared(context.interestTopics);
  weight += 2 * Math.max(-1, Math.min(1, liking / 2));
  if (story.modes.includes(mode)) weight += 2;
  if (story.id === `${mode}-chance` || story.id === `${mode}-forecast`) weight += 3;
  const place = seen.indexOf(story.id);
  // Who reads them all begins again with what she read longest ago.
  if (place >= 0) weight -= 7 * (3 - (2 * place) / seen.length);
  return weight;
}

/** A number from 0 to below 1 that changes with the day and is the same on every phone. */
function dayRotation(date: DateKey, id: string): number {
  return textFraction(`${date}:${id}`);
}

export function textFraction(text: string): number {
  let hash = 0x811c9dc5;
  for (const character of text) hash = Math.imul(hash ^ character.charCodeAt(0), 0x01000193);
  hash = Math.imul(hash ^ (hash >>> 15), 0x85ebca6b);
  hash ^= hash >>> 13;
  return (hash >>> 0) / 2 ** 32;
}

type RowBasis = Pick<RankingContext, 'date' | 'mode' | 'phase' | 'loggedTopics'> &
  Pick<StoryDay, 'when'>;

/** A day keeps its row while nothing that it was chosen by changes. */
export const insightRowKey = ({ date, mode, when, phase, loggedTopics }: RowBasis) =>
  [date, mode, when, phase ?? '', [...loggedTopics].sort().join()].join('|');

/** The row that was saved, as long as every story of it still fits. */
export function savedInsightRow(ids: string[] | undefined, stories: Story[]): Story[] | undefined {
  if (!ids?.length) return undefined;
  const row = ids.flatMap((id) => stories.find((story) => story.id === id) ?? []);
  return row.length === ids.length ? row : undefined;
}

const tints: readonly string[] = storyTints;

export const storyTint = ({ tint }: Story): StoryTint => (tints.includes(tint) ? tint : 'lilac');
