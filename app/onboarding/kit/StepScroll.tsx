import { createContext, use, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

const BringIntoView = createContext<(field: View) => void>(() => {});

/** Less than this may stay hidden: what is cut there shows by itself that more follows. */
const MAY_HIDE = 80;

/** What a page asks, above its button. */
export function StepScroll({ children, ...props }: ScrollViewProps) {
  const frame = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const [bring] = useState(() => (field: View) => {
    frame.current?.measureInWindow((_left, top, _width, height) => {
      field.measureInWindow((_x, y, _w, fieldHeight) => {
        const hidden = y + fieldHeight - (top + height);
        if (hidden > MAY_HIDE)
          scroll.current?.scrollTo({ y: offset.current + Math.min(hidden, y - top) });
      });
    });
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
export function useBroughtIntoView() {
  const field = useRef<View>(null);
  const bring = use(BringIntoView);
  useEffect(() => {
    if (field.current) bring(field.current);
  }, [bring]);
  return field;
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
