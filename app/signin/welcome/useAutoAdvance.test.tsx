/*
 * Checks the timing of useAutoAdvance with fake timers, one millisecond before the turn and right
 * on it.
 */
import { renderHook } from '@testing-library/react-native';
import { useAutoAdvance } from './useAutoAdvance';

const first = { page: 0, count: 4, width: 412, held: false };

/**
 * The mock only records calls and moves nothing, so a test has to rerender with a new page itself.
 */
function startPager(state: typeof first) {
  const show = jest.fn();
  const { rerender } = renderHook((now: typeof first) => useAutoAdvance(now, show), {
    initialProps: state,
  });
  return { show, rerender };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('turns to the next page after 4.8 seconds, and from the last to the first', () => {
  const { show, rerender } = startPager(first);
  jest.advanceTimersByTime(4799);
  expect(show).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(show).toHaveBeenLastCalledWith(1);

  // From page 3 of 4 the next is (3 + 1) % 4 = 0.
  rerender({ ...first, page: 3 });
  jest.advanceTimersByTime(4800);
  expect(show).toHaveBeenLastCalledWith(0);
});

test('never turns under a finger, and waits the full time after it lifts', () => {
  const { show, rerender } = startPager(first);
  jest.advanceTimersByTime(4000);
  rerender({ ...first, held: true });
  jest.advanceTimersByTime(20_000);
  // Had the first 4000 ms still counted, the turn would come 800 ms after this release.
  rerender(first);
  jest.advanceTimersByTime(4799);
  expect(show).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(show).toHaveBeenCalledTimes(1);
});
