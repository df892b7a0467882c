import { type DateKey, dateDay, daysBetween } from 'domain/dateKeys';

/** How much she cares for a topic, learned from how far she reads; it fades with time. */
export type TopicAffinity = Record<string, { value: number; on: DateKey }>;

const HALF_LIFE_DAYS = 30;
const LIMIT = 3;
const MOST_TOPICS = 40;
const weights = { finished: 1, skipped: -0.5 };

type ReadOutcome = keyof typeof weights;

/** What reading as far as a slide says; leaving in the middle says nothing. */
export function readOutcome(furthest: number, reachable: number): ReadOutcome | undefined {
  if (reachable > 0 && furthest >= reachable - 1) return 'finished';
  return furthest === 0 && reachable > 1 ? 'skipped' : undefined;
}

function decayed(entry: { value: number; on: DateKey } | undefined, day: DateKey): number {
  if (!entry) return 0;
  const age = Math.max(0, daysBetween(entry.on, day));
  return entry.value * 0.5 ** (age / HALF_LIFE_DAYS);
}

export function recordRead(
  affinity: TopicAffinity,
  topics: string[],
  outcome: ReadOutcome,
  day: DateKey,
): TopicAffinity {
  const next = { ...affinity };
  for (const topic of topics) {
    const value = decayed(next[topic], day) + weights[outcome];
    next[topic] = { value: Math.max(-LIMIT, Math.min(LIMIT, value)), on: day };
  }
  const newestFirst = Object.entries(next).sort(([, one], [, other]) =>
    other.on.localeCompare(one.on),
  );
  return Object.fromEntries(newestFirst.slice(0, MOST_TOPICS));
}

export const affinityScores = (affinity: TopicAffinity, day: DateKey): Record<string, number> =>
  Object.fromEntries(
    Object.entries(affinity).map(([topic, entry]) => [topic, decayed(entry, day)]),
  );

export function parseAffinity(stored: unknown): TopicAffinity {
  if (typeof stored !== 'object' || stored === null || Array.isArray(stored)) return {};
  return Object.fromEntries(
    Object.entries(stored).filter(
      ([, entry]) => Number.isFinite(entry?.value) && dateDay(entry?.on) !== null,
    ),
  );
}
