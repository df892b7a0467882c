import type { RefObject } from 'react';
import type { ScrollView, View } from 'react-native';
import type { Rect } from './spotlight';

type Target = RefObject<Pick<View, 'measureInWindow'> | null>;

export type TourScroll = {
  ref: RefObject<Pick<ScrollView, 'scrollTo'> | null>;
  /** Where the scroll view stands, kept up to date by its screen. */
  offset: { current: number };
};

type Search = {
  target: Target;
  /** Where on the window a target can be seen whole, with room for words. */
  band: { top: number; bottom: number };
  /** Missing when the target never moves. */
  scroll?: TourScroll;
  onFound: (rect: Rect) => void;
};

const SETTLE_MS = 250;
const EMPTY_MS = 150;
const MOST_MEASURES = 10;
const SCROLL_MS = 120;
const MOST_SCROLLS = 3;

/** How far to scroll down so that the target comes into the band, its top before its bottom. */
function wayIntoBand({ y, height }: Rect, { top, bottom }: Search['band']): number {
  if (y < top) return y - top;
  return Math.max(0, Math.min(y - top, y + height - bottom));
}

/** Measures a target once it has been laid out, scrolled into sight; returns how to call it off. */
export function findTarget({ target, band, scroll, onFound }: Search): () => void {
  let measured = 0;
  let ended = false;
  let timer = setTimeout(measure, SETTLE_MS);

  function measureAfter(ms: number) {
    measured += 1;
    timer = setTimeout(measure, ms);
  }

  function measure() {
    target.current?.measureInWindow((x, y, width, height) => {
      if (ended) return;
      const rect = { x, y, width, height };
      if (width === 0 || height === 0) {
        if (measured < MOST_MEASURES) measureAfter(EMPTY_MS);
        return;
      }
      const way = wayIntoBand(rect, band);
      if (way === 0 || !scroll?.ref.current || measured >= MOST_SCROLLS) return onFound(rect);
      scroll.offset.current = Math.max(0, scroll.offset.current + way);
      scroll.ref.current.scrollTo({ y: scroll.offset.current, animated: false });
      measureAfter(SCROLL_MS);
    });
  }

  return () => {
    ended = true;
    clearTimeout(timer);
  };
}
