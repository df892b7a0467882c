import { type ReactNode, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { spacing } from './tokens';

type Props = { children: ReactNode; style?: StyleProp<ViewStyle>; gap?: number };

/** A strip whose first item stands at the right edge and in view. */
export function HScroll({ children, style, gap = spacing.md }: Props) {
  const strip = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={strip}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() => strip.current?.scrollToEnd({ animated: false })}
      contentContainerStyle={[styles.row, { gap }, style]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Grows to the strip's width, so that a short row begins at the right too.
  row: { flexGrow: 1, flexDirection: 'row-reverse', alignItems: 'flex-start' },
});
