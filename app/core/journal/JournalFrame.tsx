import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { Palette } from '../palettes';
import { useThemedStyles } from '../theme';

export function JournalFrame({ children }: { children: ReactNode }) {
  const styles = useThemedStyles(sheet);
  return (
    <SafeAreaView edges={['top', 'bottom']} style={styles.frame}>
      {children}
    </SafeAreaView>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({ frame: { flex: 1, backgroundColor: colors.home.background } });
