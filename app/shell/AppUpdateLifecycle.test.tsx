import { act, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { notifyUpdateRequired } from '@/core/backend/updateRequired';
import { useAppUpdate } from '@/releases/appUpdateStore';
import { AppUpdateLifecycle } from './AppUpdateLifecycle';

const mockScreen = { segments: [] as string[] };

jest.mock('expo-router', () => ({ useSegments: () => mockScreen.segments }));
jest.mock('./later', () => ({
  later: () => jest.requireActual('@/releases/AppUpdateScreen').AppUpdateScreen,
}));
jest.mock('@/platform/overlay', () => ({
  Overlay: ({ visible, children }: { visible: boolean; children: React.ReactNode }) =>
    visible ? children : null,
}));

const check = jest.fn(async () => {});
const isStopped = () => screen.queryByText(/این نسخه دیگر/) !== null;

/** A check has ended with this verdict. */
const learn = (status: 'required' | 'current') =>
  act(() =>
    useAppUpdate.setState({
      checkedAt: Date.now(),
      snapshot: { checkedAt: new Date().toISOString(), status },
    }),
  );

function start(...segments: string[]) {
  mockScreen.segments = segments;
  const { rerender } = render(<AppUpdateLifecycle ready={false} startUpFailed={false} />);
  return {
    uncover: () => rerender(<AppUpdateLifecycle ready startUpFailed={false} />),
    fail: () => rerender(<AppUpdateLifecycle ready={false} startUpFailed />),
    go(...to: string[]) {
      mockScreen.segments = to;
      rerender(<AppUpdateLifecycle ready startUpFailed={false} />);
    },
  };
}

let changeAppState: (state: 'active' | 'background') => void;

beforeEach(() => {
  AppState.currentState = 'active';
  const listeners: ((state: 'active' | 'background') => void)[] = [];
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.push(listener);
    return { remove: () => {} };
  });
  changeAppState = (state) =>
    act(() => {
      AppState.currentState = state;
      for (const listener of listeners) listener(state);
    });
  check.mockClear();
  useAppUpdate.setState({ check, checkedAt: 0, snapshot: null });
});

test('a build that is too old at the launch is stopped wherever the launch ends', () => {
  const app = start('(onboarding)');
  learn('required');
  expect(isStopped()).toBe(false);
  app.uncover();
  expect(isStopped()).toBe(true);
  changeAppState('background');
  expect(isStopped()).toBe(false);
});

test('a launch that fails because the build is too old says so', () => {
  const app = start();
  learn('required');
  app.fail();
  expect(isStopped()).toBe(true);
});

test('an update that becomes required later waits until she has finished', () => {
  const app = start('(app)', 'symptoms');
  app.uncover();
  learn('current');
  learn('required');
  expect(isStopped()).toBe(false);
  app.go('(onboarding)', 'index');
  expect(isStopped()).toBe(false);
  app.go('(app)', '(tabs)', 'today');
  expect(isStopped()).toBe(true);
});

test('coming back to the app, or being refused by the back end, calls for a fresh check', () => {
  start();
  expect(check.mock.calls).toEqual([[]]);
  changeAppState('background');
  changeAppState('active');
  notifyUpdateRequired();
  expect(check.mock.calls).toEqual([[], [true], [true]]);
});
