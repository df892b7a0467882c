import {
  memo,
  type ReactElement,
  startTransition,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { heldScrollProps, shiftScroll } from '@/platform/heldScroll';
import type { CalendarPage } from './calendarPages';

/** A page counts as seen when this much of it is on screen. */
const SEEN_SHARE = 0.15;
/** Pages are drawn this many screens beyond the edges. */
const AHEAD_SCREENS = 2;

/**
 * From one part to another, both included. The list counts its parts from the opening page's first,
 * so that their numbers stay when pages are added above.
 */
type Parts = { first: number; last: number };

type Props = {
  pages: CalendarPage[];
  /** How many of the pages come before the one on which the list opens. */
  before: number;
  /** A place on that page which has to be in sight at once, counted from its top. */
  mark?: number;
  /** Pages drawn in the first frame. */
  atFirst: number;
  /** In how many parts a page is drawn, so that none of them takes longer than a frame. */
  partsOfPage: number;
  testID: string;
  /** Draws a page with these of its parts, and leaves room for the others. */
  drawPage: (page: CalendarPage, parts: Parts) => ReactElement;
  onSeenPage: (page: CalendarPage) => void;
  /** She has scrolled near an end. */
  onNearEnd: (end: 'start' | 'end') => void;
  /** Empty space below the last page. */
  footer: number;
};

/**
 * An endless list of pages whose places are known beforehand. What is on screen is drawn at once,
 * what lies beyond the edges part by part in the pauses between frames, so that scrolling never
 * waits for it.
 */
export function PageList(props: Props) {
  const { pages, before, mark = 0, atFirst, partsOfPage, drawPage, footer } = props;
  const { height } = useWindowDimensions();
  const list = useRef<ScrollView>(null);
  const viewport = useRef(height);
  const moved = useRef(false);
  const askedWith = useRef(0);
  const [drawn, setDrawn] = useState<Parts>({ first: 0, last: atFirst * partsOfPage - 1 });
  const [wanted, setWanted] = useState(drawn);
  const opening = pages[before]?.offset ?? 0;
  // The phone scrolls there whenever this changes, so it must not.
  const [openedAt] = useState({ x: 0, y: opening });
  const position = useRef(opening);
  const end = pages.at(-1);
  const length = (end ? end.offset + end.length : 0) + footer;

  const isUpToDate = useHeldPlace(list, opening, length);
  useEffect(() => {
    if (!isSame(drawn, wanted)) startTransition(() => setDrawn(onePartCloser(drawn, wanted)));
  }, [drawn, wanted]);

  const firstPart = (page: number) => (Math.max(0, page) - before) * partsOfPage;
  const overlapping = (top: number, bottom: number): Parts => ({
    first: firstPart(pages.findLastIndex(({ offset }) => offset <= top)),
    last: firstPart(pages.findLastIndex(({ offset }) => offset < bottom)) + partsOfPage - 1,
  });

  const follow = (top: number) => {
    position.current = top;
    const screen = viewport.current;
    const bottom = top + screen;
    if (Math.abs(top - opening) > 1) moved.current = true;
    const seen = pages.find(
      ({ offset, length }) =>
        Math.min(bottom, offset + length) - Math.max(top, offset) >= SEEN_SHARE * length,
    );
    if (seen) props.onSeenPage(seen);
    if (moved.current && end && askedWith.current !== pages.length) {
      const nearStart = top < screen / 2;
      const nearEnd = bottom > end.offset + end.length - screen / 2;
      if (nearStart || nearEnd) {
        // Once for each length: many events come before the new pages do.
        askedWith.current = pages.length;
        props.onNearEnd(nearStart ? 'start' : 'end');
      }
    }
    // Asked only when needed: it interrupts the drawing of pages to come.
    const onScreen = overlapping(top, bottom);
    if (onScreen.first < drawn.first || onScreen.last > drawn.last)
      setDrawn(covering(drawn, onScreen));
    const next = overlapping(top - AHEAD_SCREENS * screen, bottom + AHEAD_SCREENS * screen);
    if (!isSame(wanted, next)) startTransition(() => setWanted(next));
  };

  return (
    <ScrollView
      ref={list}
      testID={props.testID}
      {...heldScrollProps}
      contentOffset={openedAt}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => {
        viewport.current = nativeEvent.layout.height;
        const hidden = mark - viewport.current;
        if (hidden > 0 && !moved.current)
          list.current?.scrollTo({ y: opening + hidden, animated: false });
        follow(position.current);
      }}
      onScroll={({ nativeEvent }) => {
        // In a browser an event may come when the list is gone or covered, and speaks of its top then.
        const isShown = list.current && nativeEvent.layoutMeasurement.height > 0;
        if (isShown && isUpToDate(nativeEvent.contentSize.height))
          follow(nativeEvent.contentOffset.y);
      }}
      contentContainerStyle={{ height: length }}
    >
      {pages.map((page, index) => {
        const first = Math.max(0, drawn.first - firstPart(index));
        const last = Math.min(partsOfPage - 1, drawn.last - firstPart(index));
        return (
          first <= last && (
            <DrawnPage key={page.key} page={page} first={first} last={last} draw={drawPage} />
          )
        );
      })}
    </ScrollView>
  );
}

type DrawnPageProps = Parts & { page: CalendarPage; draw: Props['drawPage'] };

/** Only the page that gets another part is drawn again. */
const DrawnPage = memo(function DrawnPage({ page, first, last, draw }: DrawnPageProps) {
  return (
    <View style={[styles.page, { top: page.offset, height: page.length }]}>
      {draw(page, { first, last })}
    </View>
  );
});

/**
 * Opens at the opening page, and stays where she is when pages are added above. A phone shows these
 * a little later and speaks of places in the shorter list until then: tells by the length that comes
 * with a place whether it still holds.
 */
function useHeldPlace(
  list: React.RefObject<ScrollView | null>,
  opening: number,
  length: number,
): (shown: number) => boolean {
  const known = useRef<number>(undefined);
  const awaited = useRef(0);
  useLayoutEffect(() => {
    if (known.current === undefined) list.current?.scrollTo({ y: opening, animated: false });
    else if (opening > known.current) {
      shiftScroll(list.current, opening - known.current);
      awaited.current = length;
    }
    awaited.current = Math.min(awaited.current, length);
    known.current = opening;
  }, [list, opening, length]);
  // Screens round lengths to their own points.
  return (shown) => shown > awaited.current - 1;
}

const isSame = (one: Parts, other: Parts) => one.first === other.first && one.last === other.last;

/** What is on screen is always drawn; a far jump starts afresh instead of drawing all between. */
function covering(drawn: Parts, onScreen: Parts): Parts {
  const apart = onScreen.first > drawn.last + 1 || onScreen.last < drawn.first - 1;
  if (apart) return onScreen;
  return {
    first: Math.min(drawn.first, onScreen.first),
    last: Math.max(drawn.last, onScreen.last),
  };
}

/** Adds a part, or lets go of one that is far away by now, at each end. */
const onePartCloser = (drawn: Parts, wanted: Parts): Parts => ({
  first: drawn.first + Math.sign(wanted.first - drawn.first),
  last: drawn.last + Math.sign(wanted.last - drawn.last),
});

const styles = StyleSheet.create({ page: { position: 'absolute', left: 0, right: 0 } });
