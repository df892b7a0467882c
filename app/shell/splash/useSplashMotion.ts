import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { splashArtwork } from '@/core/design/tokens';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  scheduleOnRN,
  useSharedValue,
  withRepeat,
  withTiming,
} from '@/platform/motion';
import { useReducedMotion } from '@/platform/reducedMotion';

const { settleMs, exitMs, breatheMs } = splashArtwork;
// The splash answers the wish for less motion itself.
const reduceMotion = ReduceMotion.Never;
const leaveEasing = Easing.bezier(0.4, 0, 0.2, 1);

type Launch = {
  laidOut: boolean;
  /** The app may be uncovered. */
  ready: boolean;
  onComplete: () => void;
};

/** The splash settles once, breathes until the app is ready, and leaves; each value from 0 to 1. */
export function useSplashMotion({ laidOut, ready, onComplete }: Launch) {
  const reduced = useReducedMotion(null);
  const [settled, setSettled] = useState(false);
  const progress = useSharedValue(0);
  const breath = useSharedValue(0);
  const exit = useSharedValue(0);
  const moving = laidOut && reduced === false;
  const leaving = laidOut && ready && (reduced || settled);
  const complete = useEffectEvent(onComplete);

  useEffect(() => {
    if (reduced) progress.set(1);
  }, [reduced, progress]);

  useEffect(() => {
    if (!moving) return;
    const settle = { duration: settleMs, easing: Easing.linear, reduceMotion };
    progress.set(
      withTiming(1, settle, (finished) => {
        if (finished) scheduleOnRN(setSettled, true);
      }),
    );
    const breathe = { duration: breatheMs, easing: Easing.inOut(Easing.sin), reduceMotion };
    breath.set(withRepeat(withTiming(1, breathe), -1, true, undefined, reduceMotion));
    return () => {
      cancelAnimation(progress);
      cancelAnimation(breath);
    };
  }, [moving, progress, breath]);

  // Before the next picture: with less motion the app shall stand there at once.
  useLayoutEffect(() => {
    if (leaving && reduced) complete();
  }, [leaving, reduced]);

  useEffect(() => {
    if (!leaving || reduced) return;
    const end = () => complete();
    const leave = { duration: exitMs, easing: leaveEasing, reduceMotion };
    exit.set(
      withTiming(1, leave, (finished) => {
        if (finished) scheduleOnRN(end);
      }),
    );
    return () => cancelAnimation(exit);
  }, [leaving, reduced, exit]);

  return { progress, breath, exit };
}
