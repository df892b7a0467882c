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
} from 'react-native-reanimated';

/** Swings from 0 to 1 and back without end; slow enough to stay under a wish for less motion. */
export function useSwing(
  duration: number,
  easing: EasingFunction = Easing.inOut(Easing.sin),
): SharedValue<number> {
  const swing = useSharedValue(0);
  useEffect(() => {
    const reduceMotion = ReduceMotion.Never;
    const once = withTiming(1, { duration, easing, reduceMotion });
    swing.set(withRepeat(once, -1, true, undefined, reduceMotion));
    return () => cancelAnimation(swing);
  }, [swing, duration, easing]);
  return swing;
}
