import assert from 'node:assert/strict';
import type { AccountContextChange } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey, daysFrom, tehranDateKey } from 'domain/dateKeys';
import type { TestBackend } from './testBackend';

type Person = Awaited<ReturnType<TestBackend['signIn']>>;

const common = { selfUse: 'self', birthYearJalali: 1375, cycleRegularity: 'regular' } as const;

export type Life = {
  answers?: AccountAnswers;
  context?: Partial<AccountContextChange>;
  /** First days of her periods; each is five days long. */
  periods?: DateKey[];
  /** What she logged, by how many days ago. */
  log?: Record<number, Partial<DailyEntry>>;
};

/** An account whose questions are answered, without walking through them. */
export async function settle(
  backend: TestBackend,
  { answers, context, periods = [], log = {} }: Life = {},
): Promise<Person> {
  const person = await backend.signIn();
  const today = tehranDateKey(backend.clock.now());
  const done = async (request: `${string} /${string}`, body: object) => {
    const reply = await person.call(request, body);
    assert.equal(reply.status, 200, `${request}: ${reply.code}`);
    return reply.body;
  };

  const { revision } = (await person.call('GET /v1/me/onboarding')).body;
  const record = await done('PUT /v1/me/onboarding', {
    expectedRevision: revision,
    schemaVersion: 1,
    step: 'review',
    answers: { ...common, goals: ['track_cycle'], cycleLength: 28, bleedingLength: 5, ...answers },
    dataClass: 'real',
    context: {
      mode: 'cycle',
      lifeStage: 'natural',
      hormonalMethod: 'none',
      expectedRevision: 0,
      effectiveFrom: periods[0] ?? today,
      ...context,
    },
  });
  await done('POST /v1/me/onboarding/complete', { expectedRevision: record.revision });
  if (periods.length > 0) {
    const { prediction } = (await person.call('GET /v1/me/cycle')).body;
    await done('PUT /v1/me/cycle/journal', {
      dataClass: 'real',
      expectedRevision: prediction.inputRevision,
      starts: periods,
      days: periods.flatMap((start) => daysFrom(start, 5)).filter((day) => day <= today),
    });
  }
  const entries = Object.entries(log).map(([ago, entry]) => ({
    ...{ symptoms: [], note: '', waterGlasses: 0, medications: [], revision: 0 },
    ...entry,
    date: addDateDays(today, -ago),
  }));
  for (let from = 0; from < entries.length; from += 300)
    await done('PUT /v1/me/daily', { dataClass: 'real', entries: entries.slice(from, from + 300) });
  return person;
}

/** First days of regular periods, the last one some days ago. */
export function regularPeriods(today: DateKey, lastAgo: number, count: number, length = 28) {
  const last = addDateDays(today, -lastAgo);
  return Array.from({ length: count }, (_, index) =>
    addDateDays(last, -length * (count - 1 - index)),
  );
}
