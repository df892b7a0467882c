import { type ReactElement, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { heldScrollProps, shiftScroll } from '@/platform/heldScroll';
import type { CalendarPage } from './calendarPages';

/** A page counts as seen when this much of it is on screen. */
const SEEN_SHARE = 0.15;
/** Pages are drawn this many screens beyond the edges. */
const AHEAD_SCREENS = 2;

/** Pages are counted from the opening one, so that their numbers stay when some are added above. */
type Range = { first: number; last: number };

type Props = {
  pages: CalendarPage[];
  /** How many of the pages come before the one on which the list opens. */
  before: number;
  /** Pages drawn in the first frame. */
  atFirst: number;
  testID: string;
  drawPage: (page: CalendarPage) => ReactElement;
  onSeenPage: (page: CalendarPage) => void;
  /** She has scrolled near an end. */
  onNearEnd: (end: 'start' | 'end') => void;
  /** Empty space below the last page. */
  footer: number;
};

/**
 * An endless list of pages whose places are known beforehand. What is on screen is drawn at once,
 * what lies beyond the edges a page a frame, so that scrolling never waits for a whole year.
 */
export function PageList(props: Props) {
  const { pages, before, atFirst, drawPage, footer } = props;
  const { height } = useWindowDimensions();
  const list = useRef<ScrollView>(null);
  const viewport = useRef(height);
  const moved = useRef(false);
  const askedWith = useRef(0);
  const [drawn, setDrawn] = useState<Range>({ first: 0, last: atFirst - 1 });
  const [wanted, setWanted] = useState<Range>({ first: 0, last: atFirst - 1 });
  const opening = pages[before]?.offset ?? 0;
  const end = pages.at(-1);

  useHeldPlace(list, opening);
  useEffect(() => {
    if (drawn.first === wanted.first && drawn.last === wanted.last) return;
    const frame = requestAnimationFrame(() => setDrawn((now) => onePageCloser(now, wanted)));
    return () => cancelAnimationFrame(frame);
  }, [drawn, wanted]);

  const overlapping = (top: number, bottom: number): Range => ({
    first:
      Math.max(
        0,
        pages.findLastIndex(({ offset }) => offset <= top),
      ) - before,
    last:
      Math.max(
        0,
        pages.findLastIndex(({ offset }) => offset < bottom),
      ) - before,
  });

  const follow = (top: number) => {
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
    const onScreen = overlapping(top, bottom);
    setDrawn((now) => covering(now, onScreen));
    const next = overlapping(top - AHEAD_SCREENS * screen, bottom + AHEAD_SCREENS * screen);
    setWanted((now) => (now.first === next.first && now.last === next.last ? now : next));
  };

  return (
    <ScrollView
      ref={list}
      testID={props.testID}
      {...heldScrollProps}
      contentOffset={{ x: 0, y: opening }}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => {
        viewport.current = nativeEvent.layout.height;
        follow(opening);
      }}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
      contentContainerStyle={{ height: (end ? end.offset + end.length : 0) + footer }}
    >
      {pages.slice(Math.max(0, drawn.first + before), drawn.last + before + 1).map((page) => (
        <View key={page.key} style={[styles.page, { top: page.offset, height: page.length }]}>
          {drawPage(page)}
        </View>
      ))}
    </ScrollView>
  );
}

/** Opens at the opening page, and stays where she is when pages are added above. */
function useHeldPlace(list: React.RefObject<ScrollView | null>, opening: number) {
  const known = useRef<number>(undefined);
  useLayoutEffect(() => {
    if (known.current === undefined) list.current?.scrollTo({ y: opening, animated: false });
    else if (opening > known.current) shiftScroll(list.current, opening - known.current);
    known.current = opening;
  }, [list, opening]);
}

/** What is on screen is always drawn; a far jump starts afresh instead of drawing all between. */
function covering(drawn: Range, onScreen: Range): Range {
  const apart = onScreen.first > drawn.last + 1 || onScreen.last < drawn.first - 1;
  if (apart) return onScreen;
  if (onScreen.first >= drawn.first && onScreen.last <= drawn.last) return drawn;
  return {
    first: Math.min(drawn.first, onScreen.first),
    last: Math.max(drawn.last, onScreen.last),
  };
}

function onePageCloser(drawn: Range, wanted: Range): Range {
  if (drawn.last < wanted.last) return { first: drawn.first, last: drawn.last + 1 };
  if (drawn.first > wanted.first) return { first: drawn.first - 1, last: drawn.last };
  return wanted;
}

const styles = StyleSheet.create({ page: { position: 'absolute', left: 0, right: 0 } });
