import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { spacing } from '@/core/design/tokens';

/** Brings the card of a measurement into view: the one asked for as soon as it has its place. */
export function useMetricJump(asked: string | undefined) {
  const list = useRef<ScrollView>(null);
  const awaited = useRef(asked);
  const tops = useRef<Record<string, number>>({});
  return {
    list,
    /** For the card's `onLayout`. */
    placed:
      (metric: string) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        const { y } = nativeEvent.layout;
        tops.current[metric] = y;
        if (metric !== awaited.current) return;
        awaited.current = undefined;
        list.current?.scrollTo({ y, animated: false });
      },
    /** `drawn` is false for the card of a day that is still to be shown. */
    to: (metric: string, drawn: boolean) => {
      const top = (tops.current[metric] ?? 0) - spacing.md;
      if (drawn) list.current?.scrollTo({ y: Math.max(0, top), animated: true });
      else awaited.current = metric;
    },
  };
}
