import { act, renderHook } from '@testing-library/react-native';
import type { DailyEntry } from 'domain/api/daily';
import { emptyDailyEntry } from '@/diary/dailyEntry';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { useHotFlash } from './useHotFlash';

test('a press logs a hot flash, the next one takes it back, and the rest of the day stays', async () => {
  let stored: DailyEntry = {
    ...emptyDailyEntry('2026-06-10'),
    ...{ symptoms: ['سردرد', 'غمگین'], note: 'a', revision: 3 },
  };
  const get = jest.spyOn(dailyHealthRepository, 'get');
  get.mockImplementation(async () => stored);
  const save = jest.spyOn(dailyHealthRepository, 'saveMany');
  save.mockImplementation(async ([entry = stored]) => {
    stored = entry;
  });
  const log = { entries: new Map(), known: true, loading: false, error: false, retry: jest.fn() };
  const { result, rerender } = renderHook(() => useHotFlash('2026-06-10', log));

  // The second of two quick presses is not meant.
  await act(async () => {
    await Promise.all([result.current.toggle(), result.current.toggle()]);
  });
  expect(stored).toMatchObject({
    symptoms: ['سردرد', 'غمگین', 'گرگرفتگی'],
    note: 'a',
    revision: 3,
  });

  // Whether it was kept all the same, only another look can tell.
  save.mockRejectedValueOnce(new Error('NETWORK_ERROR'));
  await act(() => result.current.toggle());
  expect(result.current.failed).toBe(true);
  expect(log.retry).toHaveBeenCalledTimes(2);

  // She can't see yet that one is logged.
  log.loading = true;
  rerender({});
  await act(() => result.current.toggle());
  expect(stored.symptoms).toContain('گرگرفتگی');

  log.loading = false;
  rerender({});
  await act(() => result.current.toggle());
  expect(result.current.failed).toBe(false);
  expect(stored.symptoms).toEqual(['سردرد', 'غمگین']);
});
