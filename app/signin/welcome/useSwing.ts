import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  type EasingFunction,
  ReduceMotion,
  type SharedValue,
  useSharedValue,
  withRepeat,
  withTiming,
} from '@/platform/motion';

const sine = Easing.inOut(Easing.sin);

/** Swings from 0 to 1 and back without end, also for those who want less motion. */
export function useSwing(duration: number, easing: EasingFunction = sine): SharedValue<number> {
  const swing = useSharedValue(0);
  useEffect(() => {
    const reduceMotion = ReduceMotion.Never;
    const once = withTiming(1, { duration, easing, reduceMotion });
    swing.set(withRepeat(once, -1, true, undefined, reduceMotion));
    return () => cancelAnimation(swing);
  }, [swing, duration, easing]);
  return swing;
}
