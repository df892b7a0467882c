/*
 * Draws the intro's main button: a gradient, a streak of light over it and the title on top, in
 * that order of layers. A press goes straight to the caller's handler. The streak runs by itself
 * on one shared value, from mount until unmount, and has no part in the pressing.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, spacing } from '@/core/tokens';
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

export function IntroButton({ title, onPress }: { title: string; onPress: () => void }) {
  const { intro } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  return (
    <Press label={title} onPress={onPress} style={styles.button} pressedStyle={styles.pressed}>
      <LinearGradient
        colors={intro.cta}
        start={{ x: 0.05, y: 0 }}
        end={{ x: 0.95, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <Shine />
      <AppText weight="semibold" style={styles.title}>
        {title}
      </AppText>
    </Press>
  );
}

/** A streak of light that crosses the button now and then. */
function Shine() {
  const styles = useThemedStyles(sheet);
  const crossing = useSharedValue(0);
  useEffect(() => {
    // With Never the streak keeps running when the device asks for reduced motion. Each animation
    // call takes the setting for itself, so it is passed to them all.
    const reduceMotion = ReduceMotion.Never;
    const cross = { duration: 2600, easing: Easing.inOut(Easing.quad), reduceMotion };
    // After a rest of 700 ms the value jumps back in no time, so the streak is never seen
    // travelling backwards. One turn takes 2600 + 700 = 3300 ms.
    const restart = withDelay(700, withTiming(0, { duration: 0, reduceMotion }), reduceMotion);
    const turn = withSequence(reduceMotion, withTiming(1, cross), restart);
    // -1 repeats without end, and false starts each turn from the beginning, not in reverse.
    crossing.set(withRepeat(turn, -1, false, undefined, reduceMotion));
    // The repeat has no end of its own, so it has to be cancelled on unmount.
    return () => cancelAnimation(crossing);
  }, [crossing]);
  // The streak moves from -260 through 0 at half time to 260, measured from the button's middle.
  // Moving comes before turning, so the path stays level though the streak is slanted.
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
 * The streak reaches 30 beyond the top and bottom so that its slanted ends do not show; the
 * button's hidden overflow cuts off what sticks out, at the rounded corners too.
 */
const sheet = ({ onBrand }: Palette) =>
  StyleSheet.create({
    button: {
      minHeight: 56,
      alignItems: 'center',
      justifyContent: 'center',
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
    title: { fontSize: 17, lineHeight: 28, textAlign: 'center', color: onBrand },
  });
