/*
 * Runs the saved day against a small back end held in memory that checks revisions as it stores.
 * Each test opens the day at revision 4, makes changes through the store and compares what she
 * sees with what was stored.
 */
import type { DailyEntry } from 'domain/api/daily';
import { createSavedDay } from './savedDay';

const day = '2026-06-10';

/** A back end that refuses old revisions, and whatever it is told to. */
function backend() {
  let stored: DailyEntry & { revision: number } = {
    date: day,
    symptoms: ['خستگی'],
    note: 'a',
    waterGlasses: 2,
    medications: [],
    revision: 4,
  };
  // The switches fail at different points: away stops reading and saving, refuses stops saving
  // alone, and losesReplies fails after the entry was stored.
  return {
    away: false,
    refuses: false,
    losesReplies: false,
    stored: () => stored,
    // Raises the revision as a save from another phone would, so the one that was read before is
    // out of date.
    changeElsewhere() {
      const symptoms = [...stored.symptoms, 'سردرد'];
      stored = { ...stored, note: 'b', symptoms, revision: stored.revision + 1 };
    },
    async get() {
      if (this.away) throw new Error('NETWORK_ERROR');
      // A copy, so that changing what was read cannot reach the stored day.
      return { ...stored };
    },
    async saveMany([entry]: DailyEntry[]) {
      // The short wait leaves a save unfinished while the test already asks for the next one.
      await new Promise((resolve) => setTimeout(resolve, 2));
      if (this.away || this.refuses) throw new Error('NETWORK_ERROR');
      if (!entry || entry.revision !== stored.revision) throw new Error('REVISION_CONFLICT');
      // The new revision is also written into the entry that was passed in, where the caller can
      // find it.
      entry.revision = stored.revision + 1;
      stored = { ...entry, revision: entry.revision };
      if (this.losesReplies) throw new Error('NETWORK_ERROR');
    },
  };
}

/**
 * Loads before handing over, since save returns false without an entry. The getter is passed on so
 * that each log() reads the present state.
 */
async function open() {
  const server = backend();
  const log = createSavedDay(server, day);
  await log.getState().load();
  return { server, log: log.getState };
}

// Three saves, each on the revision of the one before, take it from 4 to 7.
test('quick changes are saved in turn and show at once', async () => {
  const { server, log } = await open();
  for (const label of ['یک', 'دو', 'سه'])
    log().save({ symptoms: [...(log().entry?.symptoms ?? []), label] });
  expect(log().entry?.symptoms).toEqual(['خستگی', 'یک', 'دو', 'سه']);
  await log().settled();
  expect(server.stored()).toMatchObject({
    symptoms: ['خستگی', 'یک', 'دو', 'سه'],
    note: 'a',
    waterGlasses: 2,
    revision: 7,
  });
});

// The other phone has moved the day to revision 5 while this one still knows 4. Her symptom is
// added and taken away again, so only the other phone's symptom and note remain beside her weight.
test('quick changes never overwrite what another phone logged', async () => {
  const { server, log } = await open();
  server.changeElsewhere();
  log().save({ symptoms: ['خستگی', 'یک'] });
  log().save({ symptoms: ['خستگی'] });
  expect(await log().save({ weightKg: 61 })).toBe(true);
  const joined = { note: 'b', symptoms: ['خستگی', 'سردرد'], weightKg: 61 };
  expect(server.stored()).toMatchObject(joined);
  expect(log()).toMatchObject({ entry: joined, saving: false });
});

test('a change that can’t be saved is taken back', async () => {
  // Timers advance with real time here, so the back end's waits still end by themselves, and the
  // message's time can be skipped.
  jest.useFakeTimers({ advanceTimers: true });
  const { server, log } = await open();
  server.refuses = true;
  expect(await Promise.all([log().save({ weightKg: 60 }), log().save({ weightKg: 61 })])).toEqual([
    false,
    false,
  ]);
  await new Promise((resolve) => setTimeout(resolve));
  expect(log()).toMatchObject({ entry: { note: 'a' }, failure: 'save', saving: false });
  // Longer than the 4000 ms that the message stays.
  jest.advanceTimersByTime(5000);
  expect(log().failure).toBeUndefined();
  expect(log().entry?.weightKg).toBeUndefined();

  // Now the reading after the failed save fails too: the day falls back to what was last stored,
  // and the failure remains that of the save.
  server.away = true;
  expect(await log().save({ weightKg: 62 })).toBe(false);
  expect(log()).toMatchObject({ entry: { note: 'a' }, failure: 'save' });
});

// The save throws although the day was stored. Reading still works and finds her choice there, so
// it counts as saved.
test('she is not asked to choose again when only the reply to her choice got lost', async () => {
  const { server, log } = await open();
  server.losesReplies = true;
  expect(await log().save({ symptoms: ['مثبت'] })).toBe(true);
  expect(log()).toMatchObject({ entry: { symptoms: ['مثبت'] }, failure: undefined });
});
