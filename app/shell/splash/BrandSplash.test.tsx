import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AccessibilityInfo } from 'react-native';
import { lightColors } from '@/core/design/lightColors';
import { BrandSplash } from './BrandSplash';

const onComplete = jest.fn();

function splash(props: Partial<ComponentProps<typeof BrandSplash>> = {}) {
  return (
    <BrandSplash
      colors={lightColors}
      ready
      failed={false}
      onRetry={() => {}}
      onComplete={onComplete}
      {...props}
    />
  );
}

async function launch(reduced: boolean, props: Parameters<typeof splash>[0] = {}) {
  jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(reduced);
  render(splash(props));
  await act(async () => {
    screen.root.props.onLayout({});
  });
}

/** In short steps, so that what one motion starts begins on time. */
async function pass(time: number) {
  for (let gone = 0; gone < time; gone += 50) {
    await act(async () => jest.advanceTimersByTime(50));
  }
}

beforeEach(() => {
  onComplete.mockClear();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('plays to its end before it uncovers an app that is ready at once', async () => {
  await launch(false);
  await pass(1900);
  expect(onComplete).not.toHaveBeenCalled();
  await pass(200);
  expect(onComplete).toHaveBeenCalledTimes(1);
});

test('stays while the app is not ready, and after a failure until a retry has helped', async () => {
  await launch(false, { ready: false });
  await pass(5000);
  screen.rerender(splash({ failed: true }));
  await pass(5000);
  expect(screen.getByRole('button', { name: 'تلاش دوباره' })).toBeOnTheScreen();
  expect(onComplete).not.toHaveBeenCalled();
  screen.rerender(splash());
  await pass(600);
  expect(onComplete).toHaveBeenCalledTimes(1);
});

test('leaves without a fade when she wants less motion', async () => {
  await launch(true);
  await pass(50);
  expect(onComplete).toHaveBeenCalledTimes(1);
});
