/*
 * Runs the calendar's two-step tour and hands back the refs that the screen must attach to the
 * grid and the actions.
 */
import { useRef } from 'react';
import type { View } from 'react-native';
import { useGuide } from '@/guide/guideStore';
import { calendarTour } from '@/guide/tours';
import { useSpotlightTour } from '@/guide/useSpotlightTour';
import { useTipSlot } from '@/guide/useTipSlot';

/** Tells her once what she can touch here. */
export function useCalendarTour(free: boolean) {
  const grid = useRef<View>(null);
  const actions = useRef<View>(null);
  // `useTipSlot` stands before `free`, because behind it the hook would be skipped at times, which
  // React forbids.
  useSpotlightTour({
    id: 'calendar',
    active: useTipSlot('calendar') && free,
    steps: [
      { ...calendarTour.grid, target: grid },
      { ...calendarTour.actions, target: actions },
    ],
    onFinish: () => useGuide.getState().dismissTip('calendar'),
  });
  return { grid, actions };
}
