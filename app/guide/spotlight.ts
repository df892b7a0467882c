import { createRef } from 'react';
import type { View } from 'react-native';
import { create } from 'zustand';

/** In units of the window, from its top left corner. */
export type Rect = { x: number; y: number; width: number; height: number };

/** One step of a tour as it is drawn over the screens. */
export type SpotlightView = {
  key: string;
  rect: Rect;
  circle: boolean;
  title: string;
  body: string;
  /** From 0. */
  step: number;
  total: number;
  /** Missing on the last step. */
  onNext?: () => void;
  onClose: () => void;
};

type Spotlight = {
  view: SpotlightView | null;
  show: (view: SpotlightView) => void;
  /** Leaves the view of another step alone. */
  hide: (key: string) => void;
};

export const useSpotlight = create<Spotlight>((set, get) => ({
  view: null,
  show: (view) => set({ view }),
  hide: (key) => {
    if (get().view?.key === key) set({ view: null });
  },
}));

/** The floating tab bar, for the tour that points at it. */
export const tabBarRef = createRef<View>();
