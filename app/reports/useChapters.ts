import type { ExperienceMode } from 'domain/experience';
import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { spacing } from '@/core/tokens';
import { reportTexts } from './reportTexts';

const TOP = 'overview';

/** Which chapter is in view, and the way to another. */
export function useChapters(mode: ExperienceMode) {
  const scroll = useRef<ScrollView>(null);
  const positions = useRef(new Map<string, number>());
  const [chosen, setChosen] = useState({ mode, id: TOP });
  const active = chosen.mode === mode ? chosen.id : TOP;
  const activate = (id: string) => {
    if (id !== active) setChosen({ mode, id });
  };
  return {
    scroll,
    active,
    register: (id: string, y: number) => {
      positions.current.set(id, y);
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const reached = nativeEvent.contentOffset.y + spacing.xxxl;
      const last = reportTexts[mode].chapters.findLast(
        ({ id }) => (positions.current.get(id) ?? Number.POSITIVE_INFINITY) <= reached,
      );
      activate(last?.id ?? TOP);
    },
    open: (id: string) => {
      activate(id);
      const y = id === TOP ? 0 : (positions.current.get(id) ?? 0) - spacing.sm;
      scroll.current?.scrollTo({ y: Math.max(0, y), animated: true });
    },
  };
}
