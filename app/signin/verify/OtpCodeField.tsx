/*
 * Lays out one cell for each place of the code, with the success seal above them and the caller's
 * children on top of both. Code and status come in as props and are handed down; the one thing
 * kept here is the sideways shift that shakes the row on an error.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Animated,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from '@/platform/motion';
import { CELL_GAP, CELL_HEIGHT, CELL_WIDTH, CodeCell } from './CodeCell';
import { SuccessSeal } from './SuccessSeal';
import type { CodeStatus } from './useVerification';

type Props = {
  code: string;
  length: number;
  status: CodeStatus;
  reduced: boolean;
  children?: ReactNode;
};

/**
 * Places to move to, not distances: ten steps of 42 ms make 420 ms, and the final 0 brings the row
 * back to rest.
 */
const shakeSteps = [-2, 4, -8, 8, -8, 8, -8, 4, -2, 0];

/** The digits of a text-message code; what takes the typing is laid over it by the screen. */
export function OtpCodeField({ code, length, status, reduced, children }: Props) {
  const shake = useSharedValue(0);
  useEffect(() => {
    if (status !== 'error' || reduced) return;
    shake.set(withSequence(...shakeSteps.map((to) => withTiming(to, { duration: 42 }))));
  }, [status, reduced, shake]);
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: shake.get() }] }));
  // There is one gap fewer than cells: a length of 6 gives six widths and five gaps.
  const width = length * CELL_WIDTH + (length - 1) * CELL_GAP;
  // The active cell is where the next digit goes: with "12" typed it is index 2, and with a full
  // code none matches. The children come last so that they lie over the cells and receive the
  // touches, which the seal lets through.
  return (
    <Animated.View style={[styles.row, { width }, moved]}>
      {Array.from({ length }, (_, index) => (
        <CodeCell
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
          key={index}
          index={index}
          count={length}
          digit={code[index]}
          status={status}
          reduced={reduced}
          active={status === 'idle' && index === code.length}
        />
      ))}
      <View pointerEvents="none" style={styles.seal}>
        <SuccessSeal status={status} reduced={reduced} />
      </View>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: CELL_HEIGHT,
    flexDirection: 'row',
    gap: CELL_GAP,
    alignSelf: 'center',
  },
  seal: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
