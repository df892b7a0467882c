/*
 * Runs the store of daily drafts against a back end in memory that checks revisions and can be
 * switched to fail. Each test opens a store whose first day has been read, edits or turns days
 * through its methods, then compares what was shown, sent or stored. Turning to a day starts a
 * read without handing back its promise, so a test waits for settled before it goes on with a day
 * that was not there yet.
 */
import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey, tehranDateKey } from 'domain/dateKeys';
import { createDailyDrafts } from './dailyDrafts';

const today = tehranDateKey();
const yesterday = addDateDays(today, -1);

/** A back end that refuses old revisions, and everything while it is away. */
function backend() {
  const sent: DailyEntry[][] = [];
  const stored: Record<DateKey, DailyEntry> = {};
  // A day nobody has written starts at revision 3, so the first accepted save makes it 4.
  const read = (date: DateKey): DailyEntry =>
    stored[date] ?? { date, revision: 3, symptoms: [], note: '', waterGlasses: 0, medications: [] };
  return {
    sent,
    away: false,
    changeElsewhere(date: DateKey, change: Partial<DailyEntry>) {
      stored[date] = { ...read(date), ...change, revision: (read(date).revision ?? 0) + 1 };
    },
    async get(date: DateKey) {
      if (this.away) throw new Error('NETWORK_ERROR');
      return { ...read(date) };
    },
    async saveMany(entries: DailyEntry[]) {
      // Copied before anything can fail: refused attempts are recorded too, and with the revision
      // they carried, since the loop below raises it on these same objects.
      sent.push(structuredClone(entries));
      if (this.away) throw new Error('NETWORK_ERROR');
      // All days are checked before the first is written, so one old revision refuses the whole
      // set.
      if (entries.some(({ date, revision }) => revision !== read(date).revision))
        throw new Error('REVISION_CONFLICT');
      for (const entry of entries) {
        entry.revision = (entry.revision ?? 0) + 1;
        stored[entry.date] = { ...entry };
      }
    },
  };
}

async function open(asked?: string) {
  const server = backend();
  const store = createDailyDrafts(server, asked);
  await store.getState().load();
  return { server, days: store.getState };
}

/**
 * A timer fires after the promise callbacks that are already waiting, which lets a read from this
 * back end finish.
 */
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
  // This second step would reach tomorrow and is refused, so today stays on screen.
  days().moveDay(1);
  expect(days().date).toBe(today);

  server.away = true;
  expect(await days().save()).toBe(false);
  expect(days().error).toMatch(/دوباره تلاش کن/);
  server.away = false;
  expect(await days().save()).toBe(true);
  const expected = [
    expect.objectContaining({ date: today, note: 'a', revision: 3 }),
    expect.objectContaining({ date: yesterday, note: 'b', revision: 3 }),
  ];
  // The failed attempt and the repeated one carry the same two days, today in front because it was
  // changed first.
  expect(server.sent).toEqual([expected, expected]);

  days().update(note('c'));
  await days().save();
  expect(server.sent[2]).toEqual([expect.objectContaining({ note: 'c', revision: 4 })]);
});

test('a day that could not be read is not overwritten', async () => {
  const { server, days } = await open();
  days().update(note('a'));
  server.away = true;
  days().moveDay(-1);
  await settled();
  expect(days().error).toMatch(/بارگذاری نشد/);
  days().update(note('b'));
  // The day on screen has no draft, so the change above was dropped and the save is refused, even
  // though today has a change waiting.
  expect(await days().save()).toBe(false);
  expect(server.sent).toEqual([]);

  server.away = false;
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
  // The store marks itself as saving before it first waits, so this change, the turn and the
  // second save all find the mark and do nothing.
  days().update(note('b'));
  days().moveDay(-1);
  expect(await days().save()).toBe(false);
  expect(await first).toBe(true);
  expect(days()).toMatchObject({ date: today, changed: [], drafts: { [today]: { note: 'a' } } });
  expect(server.sent).toHaveLength(1);
});

test('what another phone logged meanwhile stays, and so does all that she wrote here', async () => {
  const { server, days } = await open();
  server.changeElsewhere(today, { symptoms: ['سردرد', 'مثبت'], note: 'a', waterGlasses: 2 });
  await days().refresh();
  expect(days().drafts[today]).toMatchObject({ note: 'a' });

  days().update(() => ({ symptoms: ['سردرد', 'منفی', 'سفر'], note: 'a b', weightKg: 60 }));
  server.changeElsewhere(today, { symptoms: ['مثبت', 'جوش'], note: 'a c', waterGlasses: 3 });
  await days().refresh();
  expect(await days().save()).toBe(true);
  // A symptom taken away on either side goes and one added on either side stays. The differing
  // notes are put under each other; the water changed there and the weight entered here are both
  // kept.
  const joined = {
    symptoms: ['جوش', 'منفی', 'سفر'],
    note: 'a c\na b',
    waterGlasses: 3,
    weightKg: 60,
  };
  expect(await server.get(today)).toMatchObject(joined);
  expect(days().drafts[today]).toMatchObject(joined);
});

test('a note is joined once, also when the reply to the first save got lost', async () => {
  const { server, days } = await open();
  days().update(note('a'));
  server.changeElsewhere(today, { note: 'b' });
  // Bound, because it reads away from this and is called on its own below.
  const saveMany = server.saveMany.bind(server);
  server.saveMany = async (entries) => {
    await saveMany(entries);
    throw new Error('NETWORK_ERROR');
  };
  expect(await days().save()).toBe(false);
  server.saveMany = saveMany;
  expect(await days().save()).toBe(true);
  expect(await server.get(today)).toMatchObject({ note: 'b\na' });
});

test('a log that was left open overnight turns to the new day, unless something was changed', async () => {
  jest.useFakeTimers({ now: new Date(`${today}T12:00:00Z`), advanceTimers: true });
  const unchanged = await open();
  const changed = await open();
  const earlier = await open(yesterday);
  changed.days().update(note('a'));
  // This is 07:00 in Tehran on the next day; the clock stood at 15:30 before.
  jest.setSystemTime(new Date(`${addDateDays(today, 1)}T03:30:00Z`));
  for (const { days } of [unchanged, changed, earlier]) await days().refresh();
  const shown = [unchanged, changed, earlier].map(({ days }) => days().date);
  expect(shown).toEqual([addDateDays(today, 1), today, yesterday]);
  jest.useRealTimers();
});
