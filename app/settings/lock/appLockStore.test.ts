/**
 * Tests the lock's store against changed clocks and a storage that refuses to write. The tests
 * share one store, so each begins by setting a PIN, which also clears old failures and waits.
 */
const mockSetItem = jest.fn();
jest.mock('@/platform/secureStore', () => ({
  // Looks mockSetItem up at each call, since jest lifts the mock above the line that creates it.
  setItem: (...given: string[]) => mockSetItem(...given),
}));

import { useAppLock } from './appLockStore';
import { isPin, keptPin } from './pin';

const now = Date.parse('2026-06-10');
const day = 24 * 60 * 60_000;

test('neither another date nor a restart of the phone spares anybody the wait after wrong PINs', async () => {
  jest.useFakeTimers({ now });
  const { setPin, unlock } = useAppLock.getState();
  await setPin(keptPin('1234'));
  for (let tries = 0; tries < 5; tries += 1) unlock(isPin('0000'));
  jest.advanceTimersByTime(29_999);
  jest.setSystemTime(now + day);
  expect(unlock(isPin('1234'))).toBe(false);
  // A steady clock that reads a day less stands for a restart. The wait left then looks longer
  // than 30 seconds, so the store begins it anew from `started`: refused at 29,999 ms, over at
  // 30,000.
  const started = performance.now() - day;
  expect(unlock(isPin('1234'), started)).toBe(false);
  expect(unlock(isPin('1234'), started + 29_999)).toBe(false);
  expect(unlock(isPin('1234'), started + 30_000)).toBe(true);
  jest.useRealTimers();
});

test('setting the clock back keeps no app open that she left hours ago', async () => {
  const { setPin, setDelay, leave, resume } = useAppLock.getState();
  await setPin(keptPin('1234'));
  await setDelay('fifteenMinutes');
  leave(now);
  resume(now - day);
  expect(useAppLock.getState().locked).toBe(true);
});

test('a PIN or delay that the phone cannot keep is not shown as set', async () => {
  const { setPin, setDelay, unlock } = useAppLock.getState();
  await setPin(keptPin('1234'));
  await setDelay('immediate');
  // Later writes fail too, those of unlock included, but unlock merely reports them and still
  // answers.
  mockSetItem.mockRejectedValue(new Error('STORAGE_FULL'));
  await expect(setPin(keptPin('9999'))).rejects.toThrow('STORAGE_FULL');
  await expect(setDelay('minute')).rejects.toThrow('STORAGE_FULL');
  expect(useAppLock.getState()).toMatchObject({ enabled: true, delay: 'immediate' });
  expect(unlock(isPin('9999'))).toBe(false);
  expect(unlock(isPin('1234'))).toBe(true);
});
