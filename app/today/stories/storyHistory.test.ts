/*
 * Checks the story history store against a fake device store whose reads and writes take a moment.
 * That delay lets the tests interleave loading with marking and clearing. Store and map are shared
 * by all tests, hence the clearing before each.
 */
import { useStoryHistory } from './storyHistory';

/**
 * Jest hoists the mock factory above this line and lets it refer only to outer names that begin
 * with "mock".
 */
const mockItems = new Map<string, string>();
const mockTick = () => new Promise((resolve) => setTimeout(resolve, 1));

jest.mock('@/platform/secureStore', () => ({
  getItem: async (key: string) => {
    // Read before the wait, so a load can still receive a value that is deleted meanwhile.
    const value = mockItems.get(key) ?? null;
    await mockTick();
    return value;
  },
  setItem: async (key: string, value: string) => {
    await mockTick();
    mockItems.set(key, value);
  },
  deleteItem: async (key: string) => {
    await mockTick();
    mockItems.delete(key);
  },
}));

const history = () => useStoryHistory.getState();
/** The app starts anew, with what the device holds. */
const restart = () => useStoryHistory.setState({ loaded: false, seen: [], affinity: {}, rows: {} });
beforeEach(() => history().clear());

test('reading to the end counts for a topic, leaving at once against it, and both fade', () => {
  const day = '2026-06-10';
  // Slide 0 of 1 and slide 4 of 5 are both the end, giving 1 each. Leaving on the first of five
  // costs 0.5, and stopping midway leaves no entry.
  history().markRead(['sleep'], 0, 1, day);
  history().markRead(['sleep'], 4, 5, day);
  history().markRead(['food'], 0, 5, day);
  history().markRead(['mood'], 2, 5, day);
  expect(history().affinity).toEqual({
    sleep: { value: 2, on: day },
    food: { value: -0.5, on: day },
  });
  // Thirty days later the 2 has faded to 1, and the new reading brings it back to 2.
  history().markRead(['sleep'], 0, 1, '2026-07-10');
  expect(history().affinity.sleep).toEqual({ value: 2, on: '2026-07-10' });
});

// One more than the limit is added to each. Seen stories run newest first, rows newest last, and
// saving r5 again moves it to the end.
test('forty stories and thirty rows are remembered, the newest', () => {
  for (let index = 0; index <= 40; index += 1) history().markSeen(`s${index}`);
  for (let index = 0; index <= 30; index += 1) history().saveRow(`r${index}`, ['a']);
  history().saveRow('r5', ['b']);
  expect([history().seen.length, history().seen[0]]).toEqual([40, 's40']);
  const rows = Object.keys(history().rows);
  expect([rows.length, rows[0], rows.at(-1)]).toEqual([30, 'r1', 'r5']);
});

test('a story opened before Today joins what the device remembers', async () => {
  mockItems.set('quorel.stories.seen', '["a","b"]');
  mockItems.set('quorel.stories.affinity', '{"sleep":{"value":1,"on":"2024-13-45"}}');
  restart();
  history().markSeen('c');
  history().markRead(['food'], 4, 5, '2026-06-10');
  await history().load();
  await mockTick();
  expect(history().seen).toEqual(['c', 'a', 'b']);
  // A day that never was says nothing.
  expect(Object.keys(history().affinity)).toEqual(['food']);
});

test('a load brings back nothing that was cleared meanwhile', async () => {
  mockItems.set('quorel.stories.seen', '["a"]');
  restart();
  const loading = history().load();
  // The clear begins while the load is still waiting, and must win both in memory and on the
  // device.
  await Promise.all([history().clear(), loading]);
  expect(history()).toMatchObject({ loaded: true, seen: [], rows: {}, affinity: {} });
  expect(mockItems.size).toBe(0);
});
