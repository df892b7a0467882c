import { useFocusEffect } from 'expo-router';
import { type RefObject, useCallback, useLayoutEffect, useRef, useState } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { findTarget, type TourScroll } from './findTarget';
import { useSpotlight } from './spotlight';
import type { TourId } from './tours';

export type TourStep = {
  /** A view that is not collapsable, so that it can be measured. */
  target: RefObject<View | null>;
  title: string;
  body: string;
  circle?: boolean;
  /** Never scrolls. */
  fixed?: boolean;
};

type Tour = {
  id: TourId;
  active: boolean;
  steps: TourStep[];
  scroll?: TourScroll;
  /** She has seen it to its end or put it away. */
  onFinish: () => void;
};

/** Room kept free below the status bar and above the tab bar. */
const MARGIN = { top: 20, bottom: 140 };

/** Leads through a screen's parts one by one while it is active. */
export function useSpotlightTour(tour: Tour) {
  const { id, active } = tour;
  const total = tour.steps.length;
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [index, setIndex] = useState(0);
  const latest = useRef(tour);
  useLayoutEffect(() => {
    latest.current = tour;
  });

  // A screen that is left may be frozen before it is drawn again: losing focus itself ends a step.
  useFocusEffect(
    useCallback(() => {
      if (!active || total === 0) return;
      const step = latest.current.steps[index];
      const finish = () => {
        // The screen may stay for long, and she can ask for the tour again.
        setIndex(0);
        latest.current.onFinish();
      };
      if (!step) return finish();

      const key = `${id}:${index}`;
      const stop = findTarget({
        target: step.target,
        band: { top: top + MARGIN.top, bottom: height - MARGIN.bottom },
        scroll: step.fixed ? undefined : latest.current.scroll,
        onFound: (rect) =>
          useSpotlight.getState().show({
            key,
            rect,
            circle: step.circle ?? false,
            title: step.title,
            body: step.body,
            step: index,
            total,
            onNext: index < total - 1 ? () => setIndex(index + 1) : undefined,
            onClose: finish,
          }),
      });
      return () => {
        stop();
        useSpotlight.getState().hide(key);
      };
    }, [id, active, index, total, height, top]),
  );

  return { index, next: () => setIndex((current) => current + 1) };
}
