import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { Animated } from '@/platform/motion';

/** Stands in for a screen that is not there yet. */
export function PendingScreen() {
  const { colors } = useTheme();
  return (
    <View style={[styles.page, { backgroundColor: colors.home.background }]}>
      <Animated.View style={appear}>
        <ActivityIndicator size="large" color={colors.brand} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

/** Slow at first: most screens come sooner than that, and need no sign. */
const appear = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 800,
  animationTimingFunction: 'ease-in',
} as const;
