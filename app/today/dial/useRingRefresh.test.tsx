import { act, renderHook } from '@testing-library/react-native';
import type { CycleSnapshot } from 'domain/api/cycle';
import { cycleJournalRepository } from '@/cycle/data/cycleJournalRepository';
import { useCycleRefresh } from '@/cycle/data/cycleRefresh';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { useRingRefresh } from './useRingRefresh';

jest.mock('@/cycle/data/cycleJournalRepository', () => ({
  cycleJournalRepository: { getSnapshot: jest.fn() },
}));
// The tab has focus for as long as it is there.
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => () => void) =>
    jest.requireActual('react').useEffect(effect, [effect]),
}));
const getSnapshot = jest.mocked(cycleJournalRepository.getSnapshot);

const anchorStart = '2026-05-23';
const snapshot = (inputRevision: number, periodStart: string | null, start = anchorStart) =>
  cycleSnapshot({
    prediction: { inputRevision, anchorStart: start, periodStart },
    episodes: [{ start: anchorStart }, { start }],
  });
const before = snapshot(1, '2026-06-20');

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

function today(data: CycleSnapshot | undefined = before) {
  const retry = jest.fn();
  const { result, rerender } = renderHook(useRingRefresh, { initialProps: { data, retry } });
  return {
    ring: result,
    retry,
    rerender: (next: CycleSnapshot) => rerender({ data: next, retry }),
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  useCycleRefresh.getState().clear();
});
afterEach(() => jest.useRealTimers());

test('after an edit the dial is busy, then done, then tells what moved', async () => {
  const after = snapshot(2, '2026-06-25');
  getSnapshot.mockResolvedValue(after);
  useCycleRefresh.getState().begin({ anchorStart, periodStart: '2026-06-20' });
  const { ring, retry, rerender } = today();
  await pass(1199);
  expect(ring.current).toMatchObject({ status: 'busy', data: before });
  await pass(1);
  expect(ring.current).toMatchObject({ status: 'done', data: after, notice: null });
  expect(retry).toHaveBeenCalledTimes(1);
  await pass(900);
  expect(ring.current).toMatchObject({
    status: undefined,
    notice: { kind: 'moved', from: '30\u00a0خرداد', to: '4\u00a0تیر' },
  });
  const caughtUp = snapshot(2, '2026-06-25');
  rerender(caughtUp);
  expect(ring.current.data).toBe(caughtUp);
  await pass(6000);
  expect(ring.current.notice).toBeNull();
});

test.each([
  ['2026-06-25', '2026-06-25', anchorStart, { kind: 'same' }],
  [null, '2026-06-25', anchorStart, { kind: 'moved', from: null, to: '4\u00a0تیر' }],
  ['2026-05-28', '2026-06-25', '2026-05-28', { kind: 'moved', from: null, to: '4\u00a0تیر' }],
  ['2026-06-25', null, anchorStart, null],
])('from %s to %s in the cycle of %s it tells %o', async (from, to, start, notice) => {
  getSnapshot.mockResolvedValue(snapshot(2, to, start));
  const { ring } = today();
  act(() => useCycleRefresh.getState().begin({ anchorStart, periodStart: from }));
  await pass(2100);
  expect(ring.current.notice).toEqual(notice);
});

test('a failure is told at once, and a newer refresh makes it forgotten', async () => {
  getSnapshot.mockRejectedValueOnce(new Error('NETWORK_ERROR'));
  const { ring } = today();
  act(() => useCycleRefresh.getState().begin({ anchorStart, periodStart: null }));
  await pass(0);
  expect(ring.current).toMatchObject({ status: 'error', data: before });
  getSnapshot.mockResolvedValue(snapshot(2, null));
  await act(async () => void ring.current.retry());
  await pass(1000);
  await act(async () => void ring.current.retry());
  await pass(1199);
  expect(ring.current.status).toBe('busy');
  await pass(1);
  expect(ring.current.status).toBe('done');
});
