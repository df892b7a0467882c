import { toUiDigits } from 'domain/digits';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius } from '@/core/design/tokens';
import {
  Animated,
  cancelAnimation,
  Easing,
  ReduceMotion,
  scheduleOnRN,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from '@/platform/motion';
import { useReducedMotion } from '@/platform/reducedMotion';
import { useScreenReader } from '@/platform/screenReader';

/** A slide that was paused near its end still stays a moment. */
const SHORTEST_REST = 400;

type Props = {
  count: number;
  index: number;
  duration: number;
  paused: boolean;
  /** Over a picture. */
  light: boolean;
  /** The current slide's time has run out. */
  onDone: () => void;
};

/** One segment a slide; it fills from left to right while its time runs. */
export function StoryProgress({ count, index, duration, paused, light, onDone }: Props) {
  const styles = useThemedStyles(sheet);
  const reduced = useReducedMotion(null);
  const readOut = useScreenReader();
  const fill = useSharedValue(0);
  const lastIndex = useRef(index);
  const done = useRef(onDone);
  useEffect(() => {
    done.current = onDone;
  });

  useEffect(() => {
    cancelAnimation(fill);
    // A phone sets a value a moment after this, so the 0 could not be read back yet.
    const isNew = lastIndex.current !== index;
    const filledSoFar = isNew ? 0 : fill.get();
    lastIndex.current = index;
    if (isNew) fill.set(0);
    if (reduced || readOut) {
      // Nothing moves on by itself: she reads or listens in her own time.
      fill.set(1);
      return;
    }
    if (paused || reduced === null || readOut === null) return;
    const finish = () => done.current();
    const rest = Math.max(SHORTEST_REST, duration * (1 - filledSoFar));
    // It keeps time, so it may not be cut short as an animation would be.
    const timing = { duration: rest, easing: Easing.linear, reduceMotion: ReduceMotion.Never };
    fill.set(
      withTiming(1, timing, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(finish);
      }),
    );
  }, [index, duration, paused, reduced, readOut, fill]);

  const filled = useAnimatedStyle(() => ({ width: `${fill.get() * 100}%` }));
  const color = light ? styles.light : styles.dark;
  return (
    <View
      accessible
      pointerEvents="none"
      role="progressbar"
      aria-label={`بخش ${toUiDigits(index + 1)} از ${toUiDigits(count)}`}
      style={styles.row}
    >
      {Array.from({ length: count }, (_, segment) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its slide's place
        <View key={segment} style={styles.segment}>
          {segment === index ? (
            <Animated.View style={[styles.fill, color, filled]} />
          ) : (
            segment < index && <View style={[styles.fill, color, styles.whole]} />
          )}
        </View>
      ))}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 4 },
    segment: {
      flex: 1,
      height: 3,
      overflow: 'hidden',
      borderRadius: radius.pill,
      backgroundColor: colors.overlay,
    },
    fill: { height: 3 },
    whole: { width: '100%' },
    light: { backgroundColor: colors.reading.onCover },
    dark: { backgroundColor: colors.reading.cover },
  });
