import type { ExperienceMode } from 'domain/experience';
import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { reportTexts } from './reportTexts';

const TOP = 'overview';

/** Which chapter is in view, and the way to another. */
export function useChapters(mode: ExperienceMode) {
  const scroll = useRef<ScrollView>(null);
  const views = useRef(new Map<string, View | null>());
  // Asked anew each time: what stands above a chapter may have grown or gone.
  const topOf = (id: string) => views.current.get(id)?.offsetTop;
  // Where a chip leads to, and how far that still is; -1 while she scrolls by herself.
  const jump = useRef({ to: 0, left: -1 });
  const [chosen, setChosen] = useState({ mode, id: TOP });
  const active = chosen.mode === mode ? chosen.id : TOP;
  const activate = (id: string) => {
    if (id !== active) setChosen({ mode, id });
  };
  return {
    scroll,
    active,
    register: (id: string, view: View | null) => {
      views.current.set(id, view);
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const { to, left: before } = jump.current;
      const end = contentSize.height - layoutMeasurement.height;
      const left = Math.abs(Math.min(to, end) - contentOffset.y);
      // The last chapters never reach the top: the one that she chose stays marked until she moves on.
      jump.current.left = left <= before ? left : -1;
      if (left <= before) return;

      const reached = contentOffset.y + spacing.xxxl;
      const last = reportTexts[mode].chapters.findLast(
        ({ id }) => (topOf(id) ?? Number.POSITIVE_INFINITY) <= reached,
      );
      activate(last?.id ?? TOP);
    },
    open: (id: string) => {
      activate(id);
      const y = Math.max(0, id === TOP ? 0 : (topOf(id) ?? 0) - spacing.sm);
      jump.current = { to: y, left: Number.POSITIVE_INFINITY };
      scroll.current?.scrollTo({ y, animated: true });
    },
  };
}
