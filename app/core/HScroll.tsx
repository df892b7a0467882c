import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { spacing } from './tokens';

type Props = { children: ReactNode; gap?: number };

/**
 * A strip whose first item stands at the right edge and in view. On a page with the usual margins it
 * runs out to the screen's edges.
 */
export function HScroll({ children, gap = spacing.md }: Props) {
  const strip = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={strip}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() => strip.current?.scrollToEnd({ animated: false })}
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
