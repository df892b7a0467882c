/*
 * Tests the cycle client against requests that stay open until the test answers them, so that
 * reads, writes and midnight can be made to cross in a chosen order. Most checks compare object
 * identity, because the client promises to hand back the held snapshot when nothing newer came.
 * The clock is a plain object that a test can move on.
 */
import type { CycleSnapshot } from 'domain/api/cycle';
import type { Method } from '@/core/backend/apiTransport';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { createApiCycleRepository } from './cycleClient';

/** A phone whose requests are answered when the test says so. */
function phone() {
  const sent: { call: string; body?: unknown; reply: (answer: CycleSnapshot | Error) => void }[] =
    [];
  const clock = { today: '2026-06-10' };
  // The promise is typed `never` so that it fits whatever reply type the client asks for.
  const request = (path: string, method: Method = 'GET', body?: unknown) =>
    new Promise<never>((resolve, reject) => {
      const reply = (answer: CycleSnapshot | Error) =>
        answer instanceof Error ? reject(answer) : resolve(answer as never);
      sent.push({ call: `${method} ${path}`, body, reply });
    });
  const client = createApiCycleRepository(request, () => clock.today);
  // The client sends its request before `getSnapshot` first waits, so the last entry in `sent` is
  // already this read's own.
  const read = async (answer: CycleSnapshot) => {
    const result = client.getSnapshot(clock.today);
    sent.at(-1)?.reply(answer);
    return result;
  };
  return { client, clock, sent, read };
}

const snapshot = (
  revision: number,
  generatedOn = '2026-06-10',
  anchorStart: string | null = null,
) => cycleSnapshot({ revision, prediction: { generatedOn, anchorStart } });

test('screens that open together share one request, and never go back to an older state', async () => {
  const { client, sent, read } = phone();
  const both = [client.getSnapshot('2026-06-10'), client.getSnapshot('2026-06-10')];
  expect(sent).toHaveLength(1);
  const newest = snapshot(4);
  sent[0]?.reply(newest);
  expect(await Promise.all(both)).toEqual([newest, newest]);
  // Revision 3 is below the held 4, and the next reply has the same revision but was made a day
  // earlier; both lose to the held one.
  expect(await read(snapshot(3))).toBe(newest);
  expect(await read(snapshot(4, '2026-06-09'))).toBe(newest);
  // Same revision and day but other content, so this one takes over. Its clone says nothing new,
  // and the first object is handed back.
  const reckonedAnew = cycleSnapshot({ revision: 4, episodes: [{ start: '2026-06-01' }] });
  expect(await read(reckonedAnew)).toBe(reckonedAnew);
  expect(await read(structuredClone(reckonedAnew))).toBe(reckonedAnew);
  await expect(client.getSnapshot('2026-06-09')).rejects.toThrow('CURRENT_SNAPSHOT_ONLY');
});

// The late answer is once an old snapshot and once a network error. Neither matters, as the write
// has already left a snapshot of today to answer with, so no third request goes out.
test.each([snapshot(1), new Error('NETWORK_ERROR')])(
  'a read that crosses a write is answered with what was written',
  async (late) => {
    const { client, sent } = phone();
    const listener = jest.fn();
    client.subscribe(listener);
    const reading = client.getSnapshot('2026-06-10');
    const writing = client.saveJournal(['2026-06-10'], ['2026-06-10'], 1);
    const written = snapshot(2);
    sent[1]?.reply(written);
    await writing;
    expect(listener).toHaveBeenCalledTimes(1);
    sent[0]?.reply(late);
    expect(await reading).toBe(written);
    expect(sent).toHaveLength(2);
  },
);

test('a read that crosses midnight is made again for the new day', async () => {
  const { client, clock, sent } = phone();
  const reading = client.getSnapshot('2026-06-10');
  clock.today = '2026-06-11';
  sent[0]?.reply(snapshot(1));
  // Lets the waiting promises run, so that the second request has been sent before it is answered.
  await new Promise(setImmediate);
  const next = snapshot(1, '2026-06-11');
  sent[1]?.reply(next);
  expect(await reading).toBe(next);
});

test('a failed read or write is told, and changes nothing', async () => {
  const { client, sent, read } = phone();
  const listener = jest.fn();
  client.subscribe(listener);
  // Nothing has been read yet, so there is neither a revision to build on nor an anchor to
  // confirm; both calls fail before anything is sent.
  await expect(client.saveJournal([], [])).rejects.toThrow('JOURNAL_NOT_LOADED');
  await expect(client.confirmNoNewPeriod('2026-06-10', 1)).rejects.toThrow('NO_ACTIVE_CYCLE');
  expect(sent).toHaveLength(0);

  const reading = client.getSnapshot('2026-06-10');
  sent[0]?.reply(new Error('NETWORK_ERROR'));
  await expect(reading).rejects.toThrow('NETWORK_ERROR');

  const held = snapshot(7, '2026-06-10', '2026-06-01');
  await read(held);
  const writing = client.confirmNoNewPeriod('2026-06-10');
  // Anchor and revision 7 come from the held snapshot, as the caller gave neither.
  expect(sent.at(-1)).toMatchObject({
    call: 'POST /v1/me/cycle/confirmation',
    body: { anchor: '2026-06-01', through: '2026-06-10', expectedRevision: 7, dataClass: 'real' },
  });
  sent.at(-1)?.reply(new Error('REVISION_CONFLICT'));
  await expect(writing).rejects.toThrow('REVISION_CONFLICT');
  // A refused write does not reach the notification, and revision 7 stays held against the older
  // 6.
  expect(listener).not.toHaveBeenCalled();
  expect(await read(snapshot(6))).toBe(held);
});

test('what she changes is kept, also when a back end that is older than the app answers', async () => {
  const { client, sent, read } = phone();
  const said = jest.spyOn(console, 'error').mockImplementation(() => {});
  await read(snapshot(4));
  const saving = client.saveJournal(['2026-06-01'], ['2026-06-01']);
  sent.at(-1)?.reply({ ...snapshot(5), life: undefined } as unknown as CycleSnapshot);
  await saving;
  // The save itself succeeds, but its reply without `life` is not held, so revision 4 stays.
  expect(client.known()?.revision).toBe(4);
  expect(said).toHaveBeenCalledWith(Error('/v1/me/cycle lacks reply.life'));
});
