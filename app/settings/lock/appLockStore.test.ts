jest.mock('@/platform/secureStore', () => ({ setItem: async () => {} }));

import { useAppLock } from './appLockStore';

test('wrong PINs cost a wait, but a clock that is set right again costs no more', async () => {
  const { setPin, unlock } = useAppLock.getState();
  const now = Date.parse('2026-06-10');
  const nextYear = Date.parse('2027-06-10');
  await setPin('1234');
  for (let tries = 0; tries < 5; tries += 1) unlock('0000', nextYear);
  expect(unlock('1234', nextYear + 29_999)).toBe(false);
  expect(unlock('1234', now)).toBe(true);
});
