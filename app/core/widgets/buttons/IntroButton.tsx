/*
 * Draws a pill button over a gradient, with a streak of light passing across it in an endless
 * loop. `IntroButton` hands both layers to `BaseButton` as children, which are drawn before the
 * label and so lie beneath it. `Shine` drives the streak from one shared value that runs from 0 to
 * 1.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import {
  Animated,
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from '@/platform/motion';
import { BaseButton, type ButtonProps } from './BaseButton';

/** On the welcome page. */
export function IntroButton(button: ButtonProps) {
  const { intro, onBrand } = useTheme().colors;
  return (
    <BaseButton
      {...button}
      ink={onBrand}
      style={styles.button}
      pressedStyle={styles.pressed}
      labelStyle={styles.label}
    >
      <LinearGradient
        colors={intro.cta}
        start={{ x: 0.05, y: 0 }}
        end={{ x: 0.95, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <Shine />
    </BaseButton>
  );
}

/** A streak of light that crosses the button now and then. */
function Shine() {
  const crossing = useSharedValue(0);
  useEffect(() => {
    // Handed to each step as well as to the sequence and the repeat, so the streak moves even
    // where the system asks for reduced motion.
    const reduceMotion = ReduceMotion.Never;
    const cross = { duration: 2600, easing: Easing.inOut(Easing.quad), reduceMotion };
    // Holds the streak at its end for 700 ms, then puts it back in no time, so it is not seen
    // travelling backwards. One round takes 2600 + 700 = 3300 ms.
    const restart = withDelay(700, withTiming(0, { duration: 0, reduceMotion }), reduceMotion);
    const turn = withSequence(reduceMotion, withTiming(1, cross), restart);
    // -1 repeats without end, which is why the cleanup has to cancel it.
    crossing.set(withRepeat(turn, -1, false, undefined, reduceMotion));
    return () => cancelAnimation(crossing);
  }, [crossing]);
  // Maps 0 to -260, 0.5 to 0 and 1 to 260. The shift comes before the rotation, so the tilted
  // streak still travels level.
  const shining = useAnimatedStyle(() => ({
    transform: [{ translateX: 520 * crossing.get() - 260 }, { rotate: '18deg' }],
  }));
  return (
    <Animated.View style={[styles.shine, shining]}>
      <LinearGradient
        colors={['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 0.35)', 'rgba(255, 255, 255, 0)']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

/**
 * `overflow: 'hidden'` cuts the gradient and the streak to the pill. The streak reaches 30 past
 * the top and bottom, which keeps its tilted ends out of sight.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 56,
    paddingHorizontal: spacing.xxl,
    borderRadius: radius.pill,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.88, transform: [{ scale: 0.99 }] },
  shine: {
    position: 'absolute',
    top: -30,
    bottom: -30,
    width: 70,
    pointerEvents: 'none',
  },
  label: { fontSize: 17, lineHeight: 28 },
});
