import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** The system's last answer, so that what is drawn later knows it from the start. */
let answered: boolean | undefined;

/** Whether she asked the system for less motion; `untilKnown` stands until it has answered. */
export function useReducedMotion(untilKnown?: boolean): boolean;
export function useReducedMotion(untilKnown: null): boolean | null;
export function useReducedMotion(untilKnown: boolean | null = false): boolean | null {
  const [reduced, setReduced] = useState(untilKnown === null ? null : (answered ?? untilKnown));
  useEffect(() => {
    let gone = false;
    const hear = (value: boolean) => {
      answered = value;
      if (!gone) setReduced(value);
    };
    AccessibilityInfo.isReduceMotionEnabled()
      .catch(() => true)
      .then(hear);
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', hear);
    return () => {
      gone = true;
      subscription.remove();
    };
  }, []);
  return reduced;
}
