/*
 * Slides a clipping frame into place while its content moves the opposite way, so the content
 * seems to stand still. Both styles read the same progress, and their offsets have to cancel out
 * at each moment.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Animated, useAnimatedStyle } from '@/platform/motion';
import { useEntrance } from './useEntrance';

/** Uncovers what is in it from the right edge to the left. */
export function WipeIn({ width, children }: { width: number; children: ReactNode }) {
  const progress = useEntrance(900, 120);
  // With a width of 300 and progress at 0.25, the frame stands at 225 and the content at -225
  // within it, so the rightmost 75 show.
  const frame = useAnimatedStyle(() => ({
    transform: [{ translateX: width * (1 - progress.get()) }],
  }));
  const content = useAnimatedStyle(() => ({
    transform: [{ translateX: -width * (1 - progress.get()) }],
  }));
  return (
    <Animated.View style={[styles.frame, { width }, frame]}>
      <Animated.View style={content}>{children}</Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
