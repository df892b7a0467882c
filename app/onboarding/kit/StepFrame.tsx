import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';

/** A page whose foot keeps its own distance from the lower edge of the screen. */
export function StepFrame({ children }: { children: ReactNode }) {
  const styles = useThemedStyles(sheet);
  const { top } = useSafeAreaInsets();
  return <View style={[styles.page, { paddingTop: top }]}>{children}</View>;
}

const sheet = (colors: Palette) =>
  StyleSheet.create({ page: { flex: 1, backgroundColor: colors.home.background } });
