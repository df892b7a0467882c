import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey, tehranDateKey } from 'domain/dateKeys';
import { createDailyDrafts } from './dailyDrafts';

const today = tehranDateKey();
const yesterday = addDateDays(today, -1);

/** A back end that refuses while it is told to. */
function backend() {
  const sent: DailyEntry[][] = [];
  return {
    sent,
    refusal: undefined as string | undefined,
    get(date: DateKey): Promise<DailyEntry> {
      if (this.refusal) return Promise.reject(new Error(this.refusal));
      const empty = { symptoms: [], note: '', waterGlasses: 0, medications: [] };
      return Promise.resolve({ date, revision: 3, ...empty });
    },
    async saveMany(entries: DailyEntry[]) {
      sent.push(structuredClone(entries));
      if (this.refusal) throw new Error(this.refusal);
      for (const entry of entries) entry.revision = (entry.revision ?? 0) + 1;
    },
  };
}

async function open(asked?: string) {
  const server = backend();
  const store = createDailyDrafts(server, asked);
  await store.getState().load();
  return { server, days: store.getState };
}

const settled = () => new Promise((resolve) => setTimeout(resolve));
const note = (text: string) => () => ({ note: text });

test.each([
  [yesterday, yesterday],
  [addDateDays(today, 1), today],
  ['2026-02-30', today],
  ['x', today],
  [undefined, today],
])('asked for %s, it opens %s', async (asked, shown) => {
  expect((await open(asked)).days().date).toBe(shown);
});

test('several days are saved together, and a refused save loses nothing', async () => {
  const { server, days } = await open();
  days().update(note('a'));
  days().moveDay(-1);
  await settled();
  days().update(note('b'));
  days().moveDay(1);
  days().moveDay(1);
  expect(days().date).toBe(today);

  for (const [code, words] of [
    ['NETWORK_ERROR', /دوباره تلاش کن/],
    ['REVISION_CONFLICT', /دوباره بازش کن/],
  ] as const) {
    server.refusal = code;
    expect(await days().save()).toBe(false);
    expect(days().error).toMatch(words);
  }
  server.refusal = undefined;
  expect(await days().save()).toBe(true);
  const expected = [
    expect.objectContaining({ date: today, note: 'a', revision: 3 }),
    expect.objectContaining({ date: yesterday, note: 'b', revision: 3 }),
  ];
  expect(server.sent).toEqual([expected, expected, expected]);

  days().update(note('c'));
  await days().save();
  expect(server.sent[3]).toEqual([expect.objectContaining({ note: 'c', revision: 4 })]);
});

test('a day that could not be read is not overwritten', async () => {
  const { server, days } = await open();
  days().update(note('a'));
  server.refusal = 'NETWORK_ERROR';
  days().moveDay(-1);
  await settled();
  expect(days().error).toMatch(/بارگذاری نشد/);
  days().update(note('b'));
  expect(await days().save()).toBe(false);
  expect(server.sent).toEqual([]);

  server.refusal = undefined;
  days().retry();
  await settled();
  expect(days().error).toBeUndefined();
  expect(await days().save()).toBe(true);
  expect(server.sent[0]).toHaveLength(1);
});

test('nothing changes while days are being saved', async () => {
  const { server, days } = await open();
  days().update(note('a'));
  const first = days().save();
  days().update(note('b'));
  days().moveDay(-1);
  expect(await days().save()).toBe(false);
  expect(await first).toBe(true);
  expect(days()).toMatchObject({ date: today, changed: [], drafts: { [today]: { note: 'a' } } });
  expect(server.sent).toHaveLength(1);
});
