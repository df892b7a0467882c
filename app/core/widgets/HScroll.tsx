import { type ReactNode, useEffect, useRef } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { spacing } from '../design/tokens';

type Props = {
  children: ReactNode;
  gap?: number;
  /** Where the item lies that has to be seen whole. */
  chosen?: LayoutRectangle;
};

/**
 * A strip whose first item stands at the right edge and in view, unless another is chosen. On a page
 * with the usual margins it runs out to the screen's edges.
 */
export function HScroll({ children, gap = spacing.md, chosen }: Props) {
  const strip = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  const middle = chosen && chosen.x + (chosen.width - width) / 2;
  useEffect(() => {
    if (middle !== undefined) strip.current?.scrollTo({ x: Math.max(0, middle) });
  }, [middle]);
  return (
    <ScrollView
      ref={strip}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() => {
        if (middle === undefined) strip.current?.scrollToEnd({ animated: false });
        else strip.current?.scrollTo({ x: Math.max(0, middle), animated: false });
      }}
      style={styles.strip}
      contentContainerStyle={[styles.row, { gap }]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: -spacing.xl },
  // Grows to the strip's width, so that a short row begins at the right too.
  row: {
    flexGrow: 1,
    flexDirection: 'row-reverse',
    alignItems: 'flex-start',
    paddingHorizontal: spacing.xl,
  },
});
