/*
 * Reads and writes one user's cycle over the API and guards the order in which replies are
 * believed. Reads of the same day share one request, and each successful write raises a generation
 * number that marks reads begun earlier as overtaken. Replies pass through one gate, which keeps
 * the newer snapshot and the same object for the same content. Writes carry the revision they
 * build on and tell subscribers once they are done.
 */
import type { CyclePersonalization, CycleSnapshot, EpisodeChange } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { meaningOf } from 'domain/life/meanings';
import type { ApiRequest, Method } from '@/core/backend/apiTransport';
import { isWhole } from '@/core/backend/wholeReplies';
import { failureCode } from '@/core/loading/failureCode';
import { createRevisedWrites } from '@/core/loading/revisedWrites';
import { createSignal } from '@/core/loading/signal';

const SNAPSHOT = '/v1/me/cycle';

type Change = { path: string; method: Method; body: object; expectedRevision: number };
type Reading = { day: DateKey; generation: number; result: Promise<CycleSnapshot> };

/**
 * One user's cycle journal. The newest snapshot seen is held; a read that crossed a write or
 * midnight is answered anew, so that nobody is ever shown an older state than she has seen.
 */
export function createApiCycleRepository(request: ApiRequest, today: () => DateKey) {
  const changed = createSignal();
  // These three are the shared state: the newest snapshot, a count of renewals, and the read under
  // way, if there is one.
  let held: CycleSnapshot | undefined;
  let generation = 0;
  let reading: Reading | undefined;
  const send = createRevisedWrites({
    send: ({ path, method, body, expectedRevision }: Change) =>
      request<CycleSnapshot>(path, method, { ...body, expectedRevision, dataClass: 'real' }),
    isOnSame: (change, { path, expectedRevision }) =>
      change.path === path && change.expectedRevision === expectedRevision,
    onTop: (change, _, { revision }) => ({ ...change, expectedRevision: revision }),
  });

  /** What says the same stays the same object, so that no screen draws itself anew for it. */
  function keep(received: CycleSnapshot): CycleSnapshot {
    // The forecast is taken out before the comparison, so that the held snapshot and the new one
    // are compared in the same form.
    const snapshot = hasWordsInstead(received) ? withoutForecast(received) : received;
    const isSame = JSON.stringify(snapshot) === JSON.stringify(held);
    if (!held || (isNewer(snapshot, held) && !isSame)) held = snapshot;
    return held;
  }

  function read(): Promise<CycleSnapshot> {
    const day = today();
    // A read begun yesterday or before a write is not shared, since its answer may be out of date.
    if (reading && reading.day === day && reading.generation === generation) return reading.result;
    const mine: Reading = { day, generation, result: load(day, generation) };
    reading = mine;
    // A newer read may have taken the place by now, and must not be cleared by the end of this
    // one.
    const ended = () => {
      if (reading === mine) reading = undefined;
    };
    // `ended` also handles rejection, so this side branch raises no unhandled rejection; callers
    // still get the failure from `mine.result`.
    mine.result.then(ended, ended);
    return mine.result;
  }

  async function load(day: DateKey, startedIn: number): Promise<CycleSnapshot> {
    const overtaken = () => generation !== startedIn || today() !== day;
    let snapshot: CycleSnapshot;
    try {
      snapshot = await request<CycleSnapshot>(SNAPSHOT);
    } catch (failure) {
      // A lost connection no longer matters to a read that was overtaken, but other failures, such
      // as a refusal, are passed on.
      if (overtaken() && failureCode(failure) === 'NETWORK_ERROR') return resolveAgain();
      throw failure;
    }
    return overtaken() ? resolveAgain() : keep(snapshot);
  }

  const known = () => (held?.prediction.generatedOn === today() ? held : undefined);
  // Day or generation has changed by now, so `read` does not return the promise that is waiting
  // here, which would wait for itself.
  const resolveAgain = () => known() ?? read();

  async function write(path: string, method: Method, body: object, expectedRevision?: number) {
    // A given revision wins over the held one. The check is for undefined, so revision 0 is valid.
    const revision = expectedRevision ?? held?.revision;
    if (revision === undefined) throw new Error('JOURNAL_NOT_LOADED');
    const snapshot = await send({ path, method, body, expectedRevision: revision });
    // What she changed is kept, whatever the reply lacks.
    if (isWhole(SNAPSHOT, snapshot)) keep(snapshot);
    // Comes after `keep`, so that subscribers who ask `known` find the new state. A failed send
    // throws before this, and nobody is told.
    renew();
  }

  /** What is being read may be older than a change that has just been made. */
  function renew() {
    // Subscribers are told last: one that reads at once must start a new request and not join the
    // old one.
    generation += 1;
    reading = undefined;
    changed.notify();
  }

  async function getSnapshot(day: DateKey): Promise<CycleSnapshot> {
    if (day !== today()) throw new Error('CURRENT_SNAPSHOT_ONLY');
    return read();
  }

  return {
    subscribe: changed.subscribe,
    known,
    renew,
    getSnapshot,

    saveJournal: (days: DateKey[], starts: DateKey[], expectedRevision?: number) =>
      write('/v1/me/cycle/journal', 'PUT', { days, starts }, expectedRevision),

    async confirmNoNewPeriod(through: DateKey, expectedRevision?: number) {
      const anchor = held?.prediction.anchorStart;
      if (!anchor) throw new Error('NO_ACTIVE_CYCLE');
      await write('/v1/me/cycle/confirmation', 'POST', { anchor, through }, expectedRevision);
    },

    updateEpisode: (start: DateKey, change: EpisodeChange, expectedRevision?: number) =>
      write(`/v1/me/cycle/episodes/${start}`, 'PATCH', change, expectedRevision),

    savePersonalization: (value: CyclePersonalization, expectedRevision?: number) =>
      write('/v1/me/cycle/personalization', 'PUT', { value }, expectedRevision),
  };
}

/** Only of a stage that came after this build: all that it says then is that nothing is foreseen. */
const hasWordsInstead = ({ life, prediction }: CycleSnapshot) =>
  prediction.forecastStatus === 'available' && meaningOf(life.stage).insteadOfForecast !== null;

/**
 * Copies the snapshot and empties what is foreseen, while recorded data and the revision stay as
 * they came.
 */
const withoutForecast = (snapshot: CycleSnapshot): CycleSnapshot => ({
  ...snapshot,
  initialPrediction: { periodStart: null },
  prediction: {
    ...snapshot.prediction,
    ...({ forecastStatus: 'suspended', source: 'none', phaseSource: 'none' } as const),
    ...{ estimatedLength: null, periodStart: null, window: null, daysPastWindow: null },
    ...{ ovulationDate: null, fertileWindow: null, pmsWindow: null },
  },
});

/**
 * The revision decides first, then the day. An equal day counts as newer, so a snapshot reckoned
 * anew at the same revision is let in: revision 4 of the 10th replaces another of the 10th, but
 * one of the 9th does not.
 */
function isNewer(snapshot: CycleSnapshot, held: CycleSnapshot): boolean {
  if (snapshot.revision !== held.revision) return snapshot.revision > held.revision;
  return snapshot.prediction.generatedOn >= held.prediction.generatedOn;
}
