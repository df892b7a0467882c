import type { ScrollView, ScrollViewProps } from 'react-native';

/** Keeps what is on screen in its place while content is added above it. */
export const heldScrollProps: Pick<ScrollViewProps, 'maintainVisibleContentPosition'> = {
  maintainVisibleContentPosition: { minIndexForVisible: 0 },
};

/** The system moves the scroll position itself. */
export function shiftScroll(_view: ScrollView | null, _by: number) {}
