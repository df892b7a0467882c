/*
 * Draws one box of the code field together with its motion. The status, digit and active flag from
 * the parent choose the colours and start the animations; a private hook turns them into shared
 * values, which the animated styles read. While the code is checked the boxes move in a wave, and
 * after success they turn green and slide together into the middle. With reduced motion the pop,
 * the wave and the blinking are left out and the success animation is shortened.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { font } from '@/core/design/tokens';
import {
  Animated,
  cancelAnimation,
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from '@/platform/motion';
import { otpSuccessTiming } from './otpSuccessTiming';
import type { CodeStatus } from './useVerification';

/**
 * The slide to the centre is computed from width and gap, so the row that lays out the boxes must
 * use the same values.
 */
export const CELL_WIDTH = 62;
export const CELL_HEIGHT = 72;
export const CELL_GAP = 12;

type Props = {
  index: number;
  count: number;
  digit: string | undefined;
  status: CodeStatus;
  reduced: boolean;
  active: boolean;
};

export function CodeCell({ index, count, digit, status, reduced, active }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { home, danger } = colors;
  const motion = useCellMotion({ index, digit, status, reduced, active });

  const failed = status === 'error';
  const background = failed ? home.accentSoft : home.surface;
  // The first match wins: failure, then the active box, then a filled one, then an empty one.
  const border = failed ? danger : active ? home.accent : digit ? home.tick : home.line;
  const ink = status === 'success' ? home.sageInk : failed ? danger : home.ink;
  // Distance from this box to the middle of the row. With 4 boxes the first moves (1.5 - 0) * 74 =
  // 111 to the right and the last 111 to the left.
  const toCentre = ((count - 1) / 2 - index) * (CELL_WIDTH + CELL_GAP);

  // Two values from 0 to 1 drive the box: tone blends the colours, collapse moves, fades and
  // shrinks it. At a collapse of 1 it is invisible, at the centre and at 0.35 of its size.
  const box = useAnimatedStyle(() => {
    const tone = motion.tone.get();
    const collapse = motion.collapse.get();
    return {
      backgroundColor: interpolateColor(tone, [0, 1], [background, home.sageSoft]),
      borderColor: interpolateColor(tone, [0, 1], [border, home.sage]),
      opacity: 1 - collapse,
      transform: [
        { translateX: collapse * toCentre },
        { translateY: motion.lift.get() },
        { scale: 1 - 0.65 * collapse },
      ],
    };
  });
  const popped = useAnimatedStyle(() => ({ transform: [{ scale: motion.pop.get() }] }));
  const blinking = useAnimatedStyle(() => ({ opacity: motion.caret.get() }));

  return (
    <Animated.View aria-hidden style={[styles.cell, box]}>
      {digit ? (
        <Animated.Text style={[styles.digit, { color: ink }, popped]}>{digit}</Animated.Text>
      ) : (
        active && <Animated.View style={[styles.caret, blinking]} />
      )}
    </Animated.View>
  );
}

function useCellMotion({ index, digit, status, reduced, active }: Omit<Props, 'count'>) {
  const pop = useSharedValue(1);
  const lift = useSharedValue(0);
  const tone = useSharedValue(0);
  const collapse = useSharedValue(0);
  const caret = useSharedValue(1);

  useEffect(() => {
    // An emptied box has nothing to pop, and the value rests at 1, so a skipped animation still
    // leaves the digit at full size.
    if (!digit || reduced) return;
    pop.set(0.6);
    pop.set(withSpring(1, { mass: 1, damping: 11, stiffness: 280 }));
  }, [digit, reduced, pop]);

  useEffect(() => {
    cancelAnimation(lift);
    // One round takes 1000 ms: up in 300, down in 450, then 250 at rest. Each box starts 120 ms
    // after the one before it.
    const wave = withSequence(
      withTiming(-6, { duration: 300 }),
      withTiming(0, { duration: 450 }),
      withTiming(0, { duration: 250 }),
    );
    // Any other status ends the endless wave by easing the box back to its place.
    lift.set(
      status === 'verifying' && !reduced
        ? withDelay(index * 120, withRepeat(wave, -1))
        : withTiming(0, { duration: 150 }),
    );
  }, [status, reduced, index, lift]);

  useEffect(() => {
    // Without this reset the boxes would stay green and invisible when the status leaves success.
    if (status !== 'success') {
      tone.set(0);
      collapse.set(0);
      return;
    }
    // The colour runs along the row: the third box, index 2, starts after 140 ms and is done after
    // 360. The collapse that follows has the same delay for all boxes.
    tone.set(withDelay(reduced ? 0 : index * 70, withTiming(1, { duration: 220 })));
    const slide = { duration: reduced ? 150 : 500, easing: Easing.bezier(0.5, 0, 0.2, 1) };
    collapse.set(withDelay(otpSuccessTiming.collapse, withTiming(1, slide)));
  }, [status, reduced, index, tone, collapse]);

  useEffect(() => {
    cancelAnimation(caret);
    // Made fully visible first, because a stopped blink could leave the caret nearly transparent,
    // and with reduced motion it must simply stand there.
    caret.set(1);
    if (!active || reduced) return;
    const fade = withSequence(withTiming(0.1, { duration: 520 }), withTiming(1, { duration: 520 }));
    caret.set(withRepeat(fade, -1));
  }, [active, reduced, caret]);

  return { pop, lift, tone, collapse, caret };
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    cell: {
      width: CELL_WIDTH,
      height: CELL_HEIGHT,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1.5,
      borderRadius: 18,
    },
    digit: {
      fontFamily: font.bold,
      fontSize: 30,
      lineHeight: 42,
      textAlign: 'center',
      writingDirection: 'ltr',
      fontVariant: ['tabular-nums'],
    },
    caret: { width: 2, height: 28, borderRadius: 1, backgroundColor: colors.home.accent },
  });
