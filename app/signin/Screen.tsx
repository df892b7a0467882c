/*
 * Frames a page with the safe area, the background and the side padding, and puts its children in
 * a scroll view or, with `scroll` off, in a plain view.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';

/**
 * `style` goes to the content and not to the frame, and comes last, so it can override the
 * padding.
 */
type Props = { children: ReactNode; scroll?: boolean; style?: StyleProp<ViewStyle> };

export function Screen({ children, scroll = true, style }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <SafeAreaView style={styles.frame}>
      {scroll ? (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, styles.grow, style]}
        >
          {children}
        </ScrollView>
      ) : (
        <View style={[styles.content, styles.fill, style]}>{children}</View>
      )}
    </SafeAreaView>
  );
}

/**
 * `grow` stretches short content to the full height and lets long content run past it; `fill`
 * holds the content to the height of the frame.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    frame: { flex: 1, backgroundColor: colors.home.background },
    content: { paddingHorizontal: spacing.lg, paddingBottom: spacing.xxl },
    grow: { flexGrow: 1 },
    fill: { flex: 1 },
  });
