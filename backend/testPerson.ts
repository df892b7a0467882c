/*
 * Gives tests a signed-in person whose questions are answered and whose periods and daily entries
 * are saved. What settle saves passes through write, which fails the test on any status but 200.
 * The answers are saved and completed before the records go in, and the onboarding and journal
 * saves name a revision read or returned just before. Today is taken from the test back end's
 * clock, so moving that clock moves the records with it.
 */
import assert from 'node:assert/strict';
import type { AccountContextChange } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey, daysFrom, tehranDateKey } from 'domain/dateKeys';
import type { TestBackend } from './testBackend';

type Person = Awaited<ReturnType<TestBackend['signIn']>>;

const common = { selfUse: 'self', birthYearJalali: 1375, cycleRegularity: 'regular' } as const;

type Records = {
  /** First days of her periods. */
  periods?: DateKey[];
  periodLength?: number;
  /** What she logged, by how many days ago. */
  log?: Record<number, Partial<DailyEntry>>;
};

export type Past = Records & {
  answers?: AccountAnswers;
  context?: Partial<AccountContextChange>;
};

/** Writes for somebody what the back end has to take. */
export async function write(person: Person, request: `${string} /${string}`, body: object) {
  // The body is spread last, so a caller can replace dataClass.
  const reply = await person.call(request, { dataClass: 'real', ...body });
  assert.equal(reply.status, 200, `${request}: ${reply.code}`);
  return reply.body;
}

/** An account whose questions are answered, without walking through them. */
export async function settle(
  backend: TestBackend,
  { answers, context, ...records }: Past = {},
): Promise<Person> {
  const person = await backend.signIn();
  const { revision } = (await person.call('GET /v1/me/onboarding')).body;
  // The caller's answers and context are spread after the defaults and win over them. The context
  // holds from the first period listed, or from today when there is none.
  const saved = await write(person, 'PUT /v1/me/onboarding', {
    expectedRevision: revision,
    schemaVersion: 1,
    step: 'review',
    answers: { ...common, goals: ['track_cycle'], cycleLength: 28, bleedingLength: 5, ...answers },
    context: {
      mode: 'cycle',
      lifeStage: 'natural',
      hormonalMethod: 'none',
      expectedRevision: 0,
      effectiveFrom: records.periods?.[0] ?? tehranDateKey(backend.clock.now()),
      ...context,
    },
  });
  await write(person, 'POST /v1/me/onboarding/complete', { expectedRevision: saved.revision });
  await record(backend, person, records);
  return person;
}

/** Her first records, as she makes them today. */
export async function record(
  backend: TestBackend,
  person: Person,
  { periods = [], periodLength = 5, log = {} }: Records,
): Promise<void> {
  const today = tehranDateKey(backend.clock.now());
  const days = periods.flatMap((start) => daysFrom(start, periodLength));
  if (periods.length > 0) {
    const { prediction } = (await person.call('GET /v1/me/cycle')).body;
    // Days after today are dropped, so a period that is still running is recorded only as far as
    // today.
    await write(person, 'PUT /v1/me/cycle/journal', {
      expectedRevision: prediction.inputRevision,
      starts: periods,
      days: days.filter((day) => day <= today),
    });
  }
  // Object.entries gives the keys as text, and the minus turns "3" into -3. The date comes last,
  // so a date inside an entry has no effect.
  const entries = Object.entries(log).map(([ago, entry]) => ({
    ...{ symptoms: [], note: '', waterGlasses: 0, medications: [], revision: 0 },
    ...entry,
    date: addDateDays(today, -ago),
  }));
  // 700 entries go as 300, 300 and 100; an empty log sends nothing.
  for (let from = 0; from < entries.length; from += 300)
    await write(person, 'PUT /v1/me/daily', { entries: entries.slice(from, from + 300) });
}

/** First days of regular periods, the last one some days ago. */
export function regularPeriods(today: DateKey, lastAgo: number, count: number, length = 28) {
  const last = addDateDays(today, -lastAgo);
  // Oldest first, as settle takes the first one for the start of the context: with lastAgo 10 and
  // count 3, the periods began 66, 38 and 10 days ago.
  return Array.from({ length: count }, (_, index) =>
    addDateDays(last, -length * (count - 1 - index)),
  );
}
