import { act, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { useAppStore } from '@/core/appStore';
import { AppLockGate } from './AppLockGate';
import { useAppLock } from './appLockStore';

jest.mock('@/platform/secureStore');

test('screens that the phone took away come back locked when she was away for long', async () => {
  jest.useFakeTimers({ now: new Date('2026-06-10T20:00:00Z') });
  const listen = jest.spyOn(AppState, 'addEventListener');
  const turn = (state: AppStateStatus) => {
    AppState.currentState = state;
    listen.mock.calls[0]?.[1](state);
  };
  useAppStore.setState({ phase: 'authenticated' });
  useAppLock.setState({ enabled: true, locked: false, delay: 'minute' });

  const first = render(<AppLockGate />);
  act(() => turn('background'));
  first.unmount();
  jest.advanceTimersByTime(600_000);
  AppState.currentState = 'active';
  render(<AppLockGate />);
  screen.getByText('کلوا قفل است');
});
