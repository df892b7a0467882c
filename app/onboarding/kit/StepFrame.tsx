import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { useArrived } from '@/core/navigation/useArrived';

type Props = {
  /** Names the page where one follows another in the same frame. */
  page?: string;
  children: ReactNode;
};

/** A page whose foot keeps its own distance from the lower edge of the screen. */
export function StepFrame({ page, children }: Props) {
  const styles = useThemedStyles(sheet);
  const { top } = useSafeAreaInsets();
  const arrived = useArrived(page);
  return (
    <View
      // Or a phone would put all of the page into another view as soon as it can be touched.
      collapsable={false}
      pointerEvents={arrived ? 'auto' : 'none'}
      style={[styles.page, { paddingTop: top }]}
    >
      {children}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({ page: { flex: 1, backgroundColor: colors.home.background } });
