/*
 * Checks that the lock comes down after a long absence, even if the screens were unmounted
 * meanwhile, and that nothing is drawn while the phone is away.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { useAppStore } from '@/core/account/appStore';
import { AppLockGate, useUndrawn } from './AppLockGate';
import { useAppLock } from './appLockStore';
import { LockPrompt } from './LockPrompt';

jest.mock('@/platform/secureStore');

const gate = (
  <AppLockGate>
    <LockPrompt />
  </AppLockGate>
);
/**
 * Records the listeners, so that turn can call them as the phone would.
 */
const listen = jest.spyOn(AppState, 'addEventListener');

function turn(state: AppStateStatus) {
  AppState.currentState = state;
  act(() => {
    for (const [, hear] of listen.mock.calls) hear(state);
  });
}

beforeEach(() => {
  // Drops the listeners of the test before, or turn would call those too.
  listen.mockClear();
  jest.useFakeTimers({ now: new Date('2026-06-10T20:00:00Z') });
  AppState.currentState = 'active';
  useAppStore.setState({ phase: 'authenticated' });
  useAppLock.setState({ enabled: true, locked: false, delay: 'minute' });
});

test('screens that the phone took away come back locked when she was away for long', () => {
  const first = render(gate);
  turn('background');
  first.unmount();
  // 600,000 ms are ten minutes, well past the delay of one minute.
  jest.advanceTimersByTime(600_000);
  // Set directly, without turn: no listener hears of the return, so the newly mounted gate has to
  // notice it alone.
  AppState.currentState = 'active';
  render(gate);
  screen.getByText('کلوا قفل است');
});

test('a phone that returns to the app shows no page before the lock had its say', () => {
  render(gate);
  const { result: undrawn } = renderHook(useUndrawn);
  turn('background');
  expect(undrawn.current).toBe(true);
  turn('active');
  expect(undrawn.current).toBe(false);
});
