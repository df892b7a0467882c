import * as SplashScreen from 'expo-splash-screen';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { spacing, splashArtwork } from '@/core/design/tokens';
import { Animated, Extrapolation, interpolate, useAnimatedStyle } from '@/platform/motion';
import { glows } from './choreography';
import { Glow } from './Glow';
import { SplashWordmark } from './SplashWordmark';
import { StartUpFailure } from './StartUpFailure';
import { useSplashMotion } from './useSplashMotion';

type Props = {
  /** Stay as they are for the whole launch. */
  colors: Palette;
  /** The app beneath can be shown. */
  ready: boolean;
  failed: boolean;
  onRetry: () => void;
  /** The splash has faded out and can be taken away. */
  onComplete: () => void;
};

/** Covers the app from its first frame until the first screen stands. */
export function BrandSplash({ colors, ready, failed, onRetry, onComplete }: Props) {
  const [laidOut, setLaidOut] = useState(false);
  const { progress, breath, exit } = useSplashMotion({
    laidOut,
    ready: ready && !failed,
    onComplete,
  });

  // The system's own splash shows the same symbol in the same place.
  useEffect(() => {
    SplashScreen.hideAsync().catch(() => {});
  }, []);

  const uncovering = useAnimatedStyle(() => ({
    opacity: interpolate(exit.get(), [0.13, 1], [1, 0], Extrapolation.CLAMP),
  }));
  const glowsLeaving = useAnimatedStyle(() => ({
    opacity: 1 - exit.get(),
    transform: [{ scale: 1 + 0.5 * exit.get() }],
  }));
  const wordLeaving = useAnimatedStyle(() => ({
    opacity: 1 - exit.get(),
    transform: [{ scale: 1 + 0.07 * exit.get() }],
  }));
  return (
    <Animated.View
      id="kelva-splash"
      accessibilityViewIsModal
      onLayout={() => setLaidOut(true)}
      style={[
        StyleSheet.absoluteFill,
        styles.cover,
        { backgroundColor: colors.home.background },
        uncovering,
      ]}
    >
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, styles.glows, glowsLeaving]}>
        {glows.map((glow, i) => (
          <Glow
            key={glow.tone}
            glow={glow}
            color={colors.home[glow.tone]}
            strength={splashArtwork.glowStrength[colors.scheme][i]}
            progress={progress}
            breath={breath}
          />
        ))}
      </Animated.View>
      {/* As one picture: the letters overlap, and would show through each other while they fade. */}
      <Animated.View needsOffscreenAlphaCompositing style={wordLeaving}>
        <SplashWordmark colors={colors} progress={progress} />
      </Animated.View>
      <View aria-live="polite" style={styles.failure}>
        {failed && <StartUpFailure colors={colors} onRetry={onRetry} />}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  glows: { pointerEvents: 'none' },
  failure: { position: 'absolute', bottom: 88, left: spacing.xxl, right: spacing.xxl },
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
