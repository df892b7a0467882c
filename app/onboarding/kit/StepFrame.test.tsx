/*
 * Covers two things that matter when one page replaces another without a new screen: StepFrame
 * ignores touches for a moment, and StepTitle announces the new question.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { PrimaryPill } from './PrimaryPill';
import { StepFrame } from './StepFrame';
import { StepTitle } from './StepTitle';

const insets = { top: 0, right: 0, bottom: 0, left: 0 };
/**
 * Given at once, since the provider shows no children before it knows its insets.
 */
const metrics = { frame: { x: 0, y: 0, width: 412, height: 915 }, insets };

test('the second half of a double tap does not answer the page that came between', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  const tap = () => fireEvent.press(screen.getByRole('button'));
  const page = (name: string) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <StepFrame page={name}>
        <PrimaryPill title="ادامه" onPress={() => onPress(name)} />
      </StepFrame>
    </SafeAreaProvider>
  );
  render(page('goals'));
  act(() => jest.advanceTimersByTime(300));
  tap();
  screen.rerender(page('birth-year'));
  // No time has passed since the page changed, so this press must be lost; the same press counts
  // after another 300 ms.
  tap();
  expect(onPress.mock.calls).toEqual([['goals']]);
  act(() => jest.advanceTimersByTime(300));
  tap();
  expect(onPress.mock.calls).toEqual([['goals'], ['birth-year']]);
});

test('the question of the page that comes is read out', () => {
  const spoken = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  render(<StepTitle title="چه سالی به دنیا آمدی؟" />);
  // The title stays mounted, so only its changed text can cause the second announcement.
  screen.rerender(<StepTitle title="پریودهایت معمولاً منظم‌اند؟" />);
  expect(spoken).toHaveBeenLastCalledWith('پریودهایت معمولاً منظم‌اند؟');
});
