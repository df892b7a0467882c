import type { ScrollView, ScrollViewProps } from 'react-native';

export const heldScrollProps: Pick<ScrollViewProps, 'maintainVisibleContentPosition'> = {};

/** Called before the browser paints, so that nothing is seen to move. */
export function shiftScroll(view: ScrollView | null, by: number) {
  const node = view?.getScrollableNode() as HTMLElement | undefined;
  if (node) node.scrollTop += by;
}
