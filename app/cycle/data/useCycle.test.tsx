import { act, renderHook } from '@testing-library/react-native';
import { onForegroundChange } from '@/platform/foreground';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { cycleJournalRepository } from './cycleJournalRepository';
import { useCycle } from './useCycle';

jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));
jest.mock('@/platform/foreground', () => ({ onForegroundChange: jest.fn(() => () => {}) }));
jest.mock('./cycleJournalRepository', () => ({
  cycleJournalRepository: { getSnapshot: jest.fn(), subscribe: jest.fn(() => () => {}) },
}));
const getSnapshot = jest.mocked(cycleJournalRepository.getSnapshot);
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Ten seconds before midnight in Tehran. */
async function openLate() {
  jest.useFakeTimers({ now: new Date('2026-06-10T20:29:50Z') });
  getSnapshot.mockImplementation(async (day) =>
    cycleSnapshot({ prediction: { generatedOn: day } }),
  );
  const { result } = renderHook(useCycle);
  await pass(0);
  getSnapshot.mockClear();
  return result;
}
afterEach(() => jest.useRealTimers());

test('a screen left open over midnight shows the new day within half a minute', async () => {
  const cycle = await openLate();
  expect(cycle.current).toMatchObject({ today: '2026-06-10', loading: false });
  await pass(30_000);
  expect(cycle.current.today).toBe('2026-06-11');
  expect(cycle.current.data?.prediction.generatedOn).toBe('2026-06-11');
  expect(getSnapshot.mock.calls).toEqual([['2026-06-11']]);
});

test.each([
  [
    'a change of the journal',
    () => jest.mocked(cycleJournalRepository.subscribe).mock.lastCall?.[0](),
  ],
  ['her return to the app', () => jest.mocked(onForegroundChange).mock.lastCall?.[0](true)],
])('%s loads again, and never asks for yesterday', async (_, happen) => {
  const cycle = await openLate();
  await act(async () => happen());
  expect(getSnapshot.mock.calls).toEqual([['2026-06-10']]);
  jest.setSystemTime(new Date('2026-06-10T20:30:00Z'));
  await act(async () => happen());
  expect(getSnapshot.mock.calls).toEqual([['2026-06-10'], ['2026-06-11']]);
  expect(cycle.current).toMatchObject({ error: false, today: '2026-06-11' });
});
