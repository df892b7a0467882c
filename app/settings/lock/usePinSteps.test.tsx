import { act, renderHook } from '@testing-library/react-native';
import { useAppLock } from './appLockStore';
import { keptPin } from './pin';
import { usePinSteps } from './usePinSteps';

jest.mock('@/platform/secureStore');

test('whoever holds the open app cannot try out PINs in the settings without a wait', async () => {
  await useAppLock.getState().setPin(keptPin('1234'));
  const { result } = renderHook(() => usePinSteps((saving) => saving()));
  act(() => result.current.open('verifyOff'));
  for (const pin of ['0000', '0001', '0002', '0003', '0004', '1234'])
    act(() => result.current.type(pin));
  expect(useAppLock.getState()).toMatchObject({ enabled: true, failed: 5 });
});
