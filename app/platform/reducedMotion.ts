import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether she asked the system for less motion; `untilKnown` stands until it has answered. */
export function useReducedMotion(untilKnown?: boolean): boolean;
export function useReducedMotion(untilKnown: null): boolean | null;
export function useReducedMotion(untilKnown: boolean | null = false): boolean | null {
  const [reduced, setReduced] = useState(untilKnown);
  useEffect(() => {
    let gone = false;
    AccessibilityInfo.isReduceMotionEnabled()
      .catch(() => true)
      .then((value) => gone || setReduced(value));
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => {
      gone = true;
      subscription.remove();
    };
  }, []);
  return reduced;
}
