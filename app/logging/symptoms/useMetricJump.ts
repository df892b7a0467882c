import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { spacing } from '@/core/tokens';
import type { MetricKind } from '../metrics';

/** Brings the card of a measurement into view: the one asked for as soon as it has its place. */
export function useMetricJump(asked: string | undefined) {
  const list = useRef<ScrollView>(null);
  const awaited = useRef(asked);
  const weightTop = useRef(0);
  return {
    list,
    /** For the card's `onLayout`. */
    placed:
      (metric: MetricKind) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        const { y } = nativeEvent.layout;
        if (metric === 'weight') weightTop.current = y;
        if (metric !== awaited.current) return;
        awaited.current = undefined;
        list.current?.scrollTo({ y, animated: false });
      },
    toWeight: () =>
      list.current?.scrollTo({ y: Math.max(0, weightTop.current - spacing.md), animated: true }),
    /** For a weight card that is still to be drawn. */
    awaitWeight: () => {
      awaited.current = 'weight';
    },
  };
}
