/*
 * Fills the screen with the background colour and keeps its children clear of the system bars and
 * the keyboard.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { useArrived } from '@/core/navigation/useArrived';
import { useKeyboardInset } from '@/platform/keyboard';

/** The ground of most screens. It ends above the keyboard, so that a field stays in sight. */
export function JournalFrame({ children }: { children: ReactNode }) {
  const styles = useThemedStyles(sheet);
  // Used as bottom padding, so the children's room shrinks as the keyboard's inset grows.
  const keyboard = useKeyboardInset();
  // Until this is true, neither the frame nor anything inside it takes touches.
  const arrived = useArrived();
  return (
    <SafeAreaView
      pointerEvents={arrived ? 'auto' : 'none'}
      edges={['top', 'bottom']}
      style={[styles.frame, { paddingBottom: keyboard }]}
    >
      {children}
    </SafeAreaView>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({ frame: { flex: 1, backgroundColor: colors.home.background } });
