import { useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useLaunchComplete } from '@/core/navigation/launch';
import {
  type Animated,
  scheduleOnRN,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
} from '@/platform/motion';
import { useScreenReader } from '@/platform/screenReader';
import { useAutoAdvance } from './useAutoAdvance';

/** A row of pages that turns by itself, but never under a finger. */
export function useIntroPager(count: number) {
  const { width } = useWindowDimensions();
  const pager = useAnimatedRef<Animated.ScrollView>();
  const scrollX = useSharedValue(0);
  const [page, setPage] = useState(0);
  const [held, setHeld] = useState(false);
  const launched = useLaunchComplete();
  const seen = useScreenReader() === false;

  const onScroll = useAnimatedScrollHandler((event) => {
    scrollX.set(event.contentOffset.x);
  });
  useAnimatedReaction(
    () => Math.min(count - 1, Math.max(0, Math.round(scrollX.get() / width))),
    (next, previous) => {
      if (next !== previous) scheduleOnRN(setPage, next);
    },
  );

  const show = (next: number, animated: boolean) =>
    pager.current?.scrollTo({ x: next * width, animated });
  const keepPage = useEffectEvent(() => show(page, false));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new width moves every page.
  useEffect(() => keepPage(), [width]);

  // The first page waits until the splash has uncovered it, and all of them for a screen reader.
  useAutoAdvance({ page, count, width, held: held || !launched || !seen }, (next) =>
    show(next, true),
  );

  const hold = () => setHeld(true);
  const release = () => setHeld(false);
  return {
    width,
    scrollX,
    pagerProps: {
      ref: pager,
      onScroll,
      scrollEventThrottle: 16,
      onScrollBeginDrag: hold,
      onScrollEndDrag: release,
    },
    /** A finger that rests on the pages has not dragged them yet. */
    touchProps: { onTouchStart: hold, onTouchEnd: release, onTouchCancel: release },
  };
}
