import { useEffect } from 'react';
import { cancelAnimation, Easing, useSharedValue, withDelay, withTiming } from '@/platform/motion';
import { useReducedMotion } from '@/platform/reducedMotion';

const easing = Easing.bezier(0.22, 1, 0.36, 1);

/** Runs from 0 to 1 when the widget comes into view; stands at 1 where motion is unwanted. */
export function useEntrance(duration: number, delay = 0) {
  const still = useReducedMotion();
  const progress = useSharedValue(still ? 1 : 0);
  useEffect(() => {
    progress.set(still ? 1 : withDelay(delay, withTiming(1, { duration, easing })));
    return () => cancelAnimation(progress);
  }, [still, duration, delay, progress]);
  return progress;
}
