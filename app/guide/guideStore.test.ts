/*
 * Runs the guide store against a secure store kept in a map in memory. Each test gets a fresh
 * store through start, so what one start leaves to the next passes through mockItems alone. Reads
 * wait on mockReading, which lets a test act while hydrate is still under way, and settled gives
 * writes that nobody awaits time to land.
 */
import type { useGuide } from './guideStore';

const KEY = 'quorel.guide.v1';
/**
 * Jest lifts the mock call below above the other code and lets its factory use outside variables
 * only when their names begin with "mock".
 */
const mockItems = new Map<string, string>();
/**
 * The value is picked up before this promise is awaited, so a read that is held back still answers
 * with what was stored when it began.
 */
let mockReading = Promise.resolve();
jest.mock('@/platform/secureStore', () => ({
  getItem: async (key: string) => {
    const value = mockItems.get(key) ?? null;
    await mockReading;
    return value;
  },
  setItem: async (key: string, value: string) => mockItems.set(key, value),
  deleteItem: async (key: string) => mockItems.delete(key),
}));

/** The store as it is after a start of the app. */
function start(): () => ReturnType<typeof useGuide.getState> {
  // Without the reset, require would hand back the store already loaded, with its earlier state.
  // The import at the top is of a type only and loads nothing.
  jest.resetModules();
  return require('./guideStore').useGuide.getState;
}

const settled = () => new Promise((resolve) => setTimeout(resolve));
const stored = () => JSON.parse(mockItems.get(KEY) ?? 'null');

beforeEach(() => mockItems.clear());

test('what can’t be read counts as not there', async () => {
  // Reading stops at 100 entries, so task-0 to task-99 stay. Only strings count as tips, and the
  // text 'true' is not the boolean, so hidden stays false.
  const many = Array.from({ length: 150 }, (_, index) => `task-${index}`);
  const read = {
    '{"done"': { done: [], seenTips: [] },
    null: { done: [], seenTips: [] },
    [JSON.stringify({ done: many, seenTips: [1, 'today', null], hidden: 'true' })]: {
      done: many.slice(0, 100),
      seenTips: ['today'],
      hidden: false,
    },
  };
  for (const [text, expected] of Object.entries(read)) {
    mockItems.set(KEY, text);
    const guide = start();
    await guide().hydrate();
    expect(guide()).toMatchObject({ ...expected, ready: true });
  }
});

test('what she does before the record is read neither replaces it nor gets lost', async () => {
  mockItems.set(KEY, JSON.stringify({ done: ['check-in'], seenTips: ['today'] }));
  const guide = start();
  const hydrated = guide().hydrate();
  // The store isn't ready yet: the change shows in its state but is only queued, so the stored
  // record still has check-in alone. Hydrating applies it again on top and then writes both.
  guide().markDone('open-calendar');
  expect(stored().done).toEqual(['check-in']);
  await hydrated;
  await settled();
  expect(guide().done).toEqual(['check-in', 'open-calendar']);
  expect(stored()).toEqual({
    done: ['check-in', 'open-calendar'],
    seenTips: ['today'],
    hidden: false,
    celebrated: false,
  });
});

test('one tip at a time, none before the record is read, none that she has dismissed', async () => {
  const guide = start();
  expect(guide().claimTip('today')).toBe(false);
  await guide().hydrate();
  expect(guide().claimTip('today')).toBe(true);
  expect(guide().claimTip('calendar')).toBe(false);
  // Today holds the slot, so neither call for calendar may free it.
  guide().releaseTip('calendar');
  guide().dismissTip('calendar');
  expect(guide().activeTip).toBe('today');

  guide().dismissTip('today');
  expect(guide().claimTip('today')).toBe(false);
  guide().markDone('check-in');
  guide().resetTips();
  expect(guide().claimTip('today')).toBe(true);
  expect(guide().done).toEqual(['check-in']);
});

test('a sign-out leaves nothing, also when the record is still being read', async () => {
  mockItems.set(KEY, JSON.stringify({ done: ['check-in'], seenTips: [] }));
  let finish = () => {};
  mockReading = new Promise((resolve) => {
    finish = resolve;
  });
  const guide = start();
  // Not awaited, since this read can't end before finish is called. Clear waits for it too, so
  // finish has to come before the await on cleared.
  guide().hydrate();
  guide().markDone('open-calendar');
  const cleared = guide().clear();
  finish();
  await cleared;
  await settled();
  expect(guide().done).toEqual([]);
  expect(mockItems.size).toBe(0);
});
