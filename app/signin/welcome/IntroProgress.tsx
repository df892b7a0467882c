/*
 * Shows how far the pager has moved: a row of dim segments with one bright segment laid over them.
 * The scroll position arrives as a shared value and is read inside the animated style, so the
 * bright segment follows a drag continuously rather than jumping from page to page.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import {
  Animated,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from '@/platform/motion';

const SEGMENT = 26;

type Props = { scrollX: SharedValue<number>; count: number; width: number };

/** One segment a page; the bright one moves to the left as she reads on. */
export function IntroProgress({ scrollX, count, width }: Props) {
  const styles = useThemedStyles(sheet);
  const last = count - 1;
  const following = useAnimatedStyle(() => {
    // With one page or a zero width the end would be 0, and Math.max keeps the range from
    // collapsing to [0, 0].
    const range = [0, Math.max(1, width * last)];
    // Four pages at width 412 give the range 0 to 1236, so offset 412 moves the thumb one segment
    // and one gap left.
    const way = [0, -(SEGMENT + spacing.xs) * last];
    return {
      transform: [{ translateX: interpolate(scrollX.get(), range, way, Extrapolation.CLAMP) }],
    };
  });
  return (
    <View style={styles.track}>
      {Array.from({ length: count }, (_, page) => (
        <View key={page.toString()} style={styles.segment} />
      ))}
      <Animated.View style={[styles.segment, styles.thumb, following]} />
    </View>
  );
}

const sheet = ({ intro }: Palette) =>
  StyleSheet.create({
    track: { flexDirection: 'row', alignSelf: 'center', gap: spacing.xs },
    segment: { width: SEGMENT, height: 4, borderRadius: 2, backgroundColor: intro.trackEmpty },
    thumb: { position: 'absolute', right: 0, backgroundColor: intro.trackFilled },
  });
