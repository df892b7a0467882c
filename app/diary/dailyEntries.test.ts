import type { DailyEntry } from 'domain/api/daily';
import type { Method } from '@/core/backend/apiTransport';
import { createApiDailyRepository } from './dailyClient';
import { emptyDailyEntry, hasDailyData } from './dailyEntry';
import { createDailyHealthRepository } from './dailyMemory';

/** A back end with some days on it, two on a page. */
function daysOn(server: Record<string, { revision: number; entry?: DailyEntry }>) {
  const calls: string[] = [];
  const request = async (path: string, method: Method = 'GET', body?: unknown) => {
    calls.push(`${method} ${path}`);
    if (method === 'PUT') {
      const { entries } = body as { entries: DailyEntry[] };
      return {
        items: entries.map(({ date, revision = 0 }) => {
          if ((server[date]?.revision ?? 0) !== revision) throw new Error('REVISION_CONFLICT');
          server[date] = { revision: revision + 1 };
          return { date, revision: revision + 1 };
        }),
      };
    }
    if (path !== '/v1/me/daily' && !path.includes('?')) return server[path.slice(-10)];
    const before = path.split('before=')[1] ?? '9';
    const dates = Object.keys(server).filter((date) => date < before);
    const page = dates.sort().reverse().slice(0, 2);
    const items = page.map((date) => emptyDailyEntry(date));
    return { items, nextBefore: dates.length > 2 ? page.at(-1) : null };
  };
  return { calls, client: createApiDailyRepository(request as never) };
}

test('a day carries the revision it was read or saved with', async () => {
  const { client, calls } = daysOn({ '2026-06-01': { revision: 3 } });
  const read = await client.get('2026-06-01');
  expect(read).toEqual({ ...emptyDailyEntry('2026-06-01'), revision: 3 });
  const fresh = emptyDailyEntry('2026-06-01');
  const never = emptyDailyEntry('2026-06-02');
  await client.saveMany([fresh, never]);
  expect([fresh.revision, never.revision]).toEqual([4, 1]);
  expect(client.knownDay('2026-06-02')).toEqual(never);
  await client.saveMany([fresh, never]);
  await expect(client.saveMany([read])).rejects.toThrow('REVISION_CONFLICT');
  expect(read.revision).toBe(3);
  calls.length = 0;
  await client.saveMany([]);
  expect(calls).toEqual([]);
});

test('the whole log is read page by page, oldest day first', async () => {
  const dates = ['2026-06-01', '2026-06-02', '2026-06-05', '2026-06-08', '2026-06-09'];
  const { client, calls } = daysOn(
    Object.fromEntries(dates.map((date) => [date, { revision: 1 }])),
  );
  expect((await client.list()).map(({ date }) => date)).toEqual(dates);
  expect(calls).toHaveLength(3);
});

test('a reading that a save has overtaken serves nobody, not even when the reply got lost', async () => {
  const readings: (() => void)[] = [];
  const client = createApiDailyRepository(async (_, method) => {
    if (method === 'PUT') throw new Error('NETWORK_ERROR');
    await new Promise<void>((end) => readings.push(end));
    return { items: [], nextBefore: null } as never;
  });
  const before = client.list();
  await expect(client.saveMany([emptyDailyEntry('2026-06-01')])).rejects.toThrow('NETWORK_ERROR');
  const after = client.list();
  expect(readings).toHaveLength(2);
  for (const end of readings) end();
  await Promise.all([before, after]);
});

test('one logged thing makes a day a logged one', () => {
  const day = emptyDailyEntry('2026-06-01');
  expect([undefined, day, { ...day, checkIn: {} }].map(hasDailyData)).toEqual([
    false,
    false,
    false,
  ]);
  const logged = [
    { weightKg: 60 },
    { note: ' ' },
    { waterGlasses: 1 },
    { checkIn: { خواب: false } },
  ];
  expect(logged.every((part) => hasDailyData({ ...day, ...part }))).toBe(true);
});

test('in memory, days are kept whole or not at all, and nobody can reach into them', async () => {
  const days = createDailyHealthRepository(() => new Date('2026-06-10T20:29:59Z'));
  const today = { ...emptyDailyEntry('2026-06-10'), symptoms: ['خستگی'] };
  for (const wrong of [
    { date: '2026-06-11' },
    { date: '2026-6-1' },
    { waterGlasses: 1.5 },
    { weightKg: 0 },
    { basalTemperatureC: Number.NaN },
  ]) {
    const saving = days.saveMany([today, { ...today, ...wrong }]);
    await expect(saving).rejects.toThrow('INVALID_DAILY_ENTRY');
  }
  expect(await days.list()).toEqual([]);
  await days.saveMany([today, emptyDailyEntry('2026-06-01')]);
  today.symptoms.push('سردرد');
  (await days.get('2026-06-10'))?.symptoms.push('نفخ');
  expect((await days.list()).map(({ symptoms }) => symptoms)).toEqual([[], ['خستگی']]);
  expect(await days.get('2026-06-02')).toBeNull();
});
