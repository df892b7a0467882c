/*
 * Checks the time that StoryProgress asks for with each slide. The motion module is faked so that
 * timings end at once and can be counted, while shared values keep the delay that they have on a
 * phone.
 */
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { withTiming } from '@/platform/motion';
import { StoryProgress } from './StoryProgress';

jest.mock('@/platform/reducedMotion', () => ({ useReducedMotion: () => false }));

// As on a phone: what is set can be read a moment later.
jest.mock('@/platform/motion', () => {
  const { useState } = jest.requireActual('react');
  const phoneValue = (current: unknown) => ({
    get: () => current,
    // Until the microtask runs, get still returns the old value. After slide 0 that is 1, so code
    // that read it back would ask for the minimum of 400 instead of 5000.
    set: (next: unknown) => queueMicrotask(() => (current = next)),
  });
  return {
    ...jest.requireActual('@/platform/motion'),
    cancelAnimation: () => {},
    useSharedValue: (initial: unknown) => useState(() => phoneValue(initial))[0],
    withTiming: jest.fn((end) => end),
  };
});

const slide = (index: number) => (
  <StoryProgress count={3} index={index} duration={5000} paused={false} light onDone={() => {}} />
);

test('every slide has its whole time, also after one whose time ran out', async () => {
  render(slide(0));
  await act(async () => {});
  screen.rerender(slide(1));
  const rests = jest.mocked(withTiming).mock.calls.map(([, timing]) => timing?.duration);
  expect(rests).toEqual([5000, 5000]);
});

test('no slide moves on while a screen reader is on', async () => {
  // Calls from the test before would otherwise still be counted.
  jest.mocked(withTiming).mockClear();
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  render(slide(0));
  await act(async () => {});
  expect(withTiming).not.toHaveBeenCalled();
});
