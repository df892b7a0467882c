import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius } from '@/core/design/tokens';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { useForeground } from '@/platform/foreground';
import {
  Animated,
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from '@/platform/motion';
import { Picture } from '@/platform/Picture';
import { useReducedMotion } from '@/platform/reducedMotion';
import { type SceneKind, scenes } from './scenes';

const BREATH = { duration: 3200, easing: Easing.inOut(Easing.sin) };

/** From 0 to 1 and back for as long as the picture can be seen; else still. */
function useBreath(moving: boolean): SharedValue<number> {
  const progress = useSharedValue(0);
  useEffect(() => {
    if (moving) progress.set(withRepeat(withTiming(1, BREATH), -1, true));
    return () => {
      cancelAnimation(progress);
      progress.set(0);
    };
  }, [moving, progress]);
  return progress;
}

/** The woman of a mode or a phase, breathing calmly. */
export function OnboardingScene({ kind }: { kind: SceneKind }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const reduced = useReducedMotion(true);
  const [paused, setPaused] = useState(false);
  const focused = useIsFocused();
  const foreground = useForeground();
  const progress = useBreath(focused && foreground && !reduced && !paused);

  const figure = useAnimatedStyle(() => ({ transform: [{ translateY: -5 * progress.get() }] }));
  const tile = useAnimatedStyle(() => ({
    transform: [{ translateY: 7 * progress.get() }, { rotate: `${10 * progress.get() - 7}deg` }],
  }));
  const dot = useAnimatedStyle(() => ({ opacity: 0.35 + 0.3 * progress.get() }));

  const { image, label, icon, tone } = scenes[kind];
  const { tint, motif, ink } = colors.phaseReveal[tone];
  return (
    <View style={styles.scene}>
      <View style={[styles.backdrop, { backgroundColor: tint }]} />
      <View style={[styles.halo, { borderColor: motif }]} />
      <Animated.View style={[styles.figure, figure]}>
        <Picture source={image} label={label} fit="contain" style={styles.figure} />
      </Animated.View>
      <Animated.View aria-hidden style={[styles.tile, tile]}>
        <Icon name={icon} variant="filled" size={28} color={ink} />
      </Animated.View>
      <Animated.View aria-hidden style={[styles.dot, { backgroundColor: motif }, dot]} />
      {!reduced && (
        <Press
          label={paused ? 'پخش حرکت تصویر' : 'توقف حرکت تصویر'}
          onPress={() => setPaused(!paused)}
          style={styles.pause}
        >
          <Icon
            name={paused ? 'play' : 'pause'}
            variant="filled"
            size={18}
            color={colors.home.muted}
          />
        </Press>
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    scene: { width: '100%', maxWidth: 420, aspectRatio: 1.22, alignSelf: 'center' },
    backdrop: {
      position: 'absolute',
      left: '11%',
      bottom: 8,
      width: '78%',
      height: '80%',
      borderRadius: radius.pill,
    },
    halo: {
      position: 'absolute',
      left: '7%',
      top: '6%',
      width: '86%',
      height: '88%',
      borderWidth: 1,
      borderRadius: radius.pill,
      opacity: 0.28,
    },
    figure: { ...StyleSheet.absoluteFill },
    tile: {
      position: 'absolute',
      top: '22%',
      left: '7%',
      width: 58,
      height: 58,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
    dot: {
      position: 'absolute',
      top: '15%',
      right: '9%',
      width: 18,
      height: 18,
      borderRadius: radius.pill,
    },
    pause: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
    },
  });
