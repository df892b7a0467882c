import { createContext, type RefObject, use, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';

type Field = {
  field: RefObject<View | null>;
  /** What she looks for first in a field that is taller than the page. */
  mark: RefObject<View | null>;
};

const BringIntoView = createContext<(field: Field) => unknown>(() => {});

/** Less than this may stay hidden: what is cut there shows by itself that more follows. */
const MAY_HIDE = 80;

type Extent = { top: number; bottom: number };

const extentOf = ({ current }: RefObject<View | null>) =>
  new Promise<Extent | undefined>((resolve) => {
    if (!current) resolve(undefined);
    else
      current.measureInWindow((_left, top, _width, height) =>
        resolve({ top, bottom: top + height }),
      );
  });

/** How far the page has to scroll: to the mark and no further, since the question stands above. */
function distanceTo(frame: Extent, field: Extent, mark: Extent | undefined): number {
  const hidden = field.bottom - frame.bottom;
  if (hidden <= MAY_HIDE) return 0;
  if (mark) return mark.bottom + spacing.sm - frame.bottom;
  return Math.min(hidden, field.top - frame.top);
}

/** What a page asks, above its button. */
export function StepScroll({ children, ...props }: ScrollViewProps) {
  const frame = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const [bring] = useState(() => async (asked: Field): Promise<void> => {
    const [page, field, mark] = await Promise.all([frame, asked.field, asked.mark].map(extentOf));
    const distance = page && field ? distanceTo(page, field, mark) : 0;
    if (distance > 0) scroll.current?.scrollTo({ y: offset.current + distance });
  });
  return (
    <View ref={frame} collapsable={false} style={styles.frame}>
      <BringIntoView value={bring}>
        <ScrollView
          ref={scroll}
          scrollEventThrottle={32}
          onScroll={({ nativeEvent }) => {
            offset.current = nativeEvent.contentOffset.y;
          }}
          {...props}
        >
          {children}
        </ScrollView>
      </BringIntoView>
    </View>
  );
}

/**
 * For a tall field that stands below a long text, where a small phone would hide what there is to
 * choose: as it comes, the page scrolls to it.
 */
export function useBroughtIntoView(): Field {
  const field = useRef<View>(null);
  const mark = useRef<View>(null);
  const bring = use(BringIntoView);
  useEffect(() => {
    bring({ field, mark });
  }, [bring]);
  return { field, mark };
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
