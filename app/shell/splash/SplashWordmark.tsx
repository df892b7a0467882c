import { StyleSheet, View } from 'react-native';
import { body, trailingLetters, wordmarkView } from '@/assets/branding/outlines.json';
import type { Palette } from '@/core/design/palettes';
import { splashArtwork } from '@/core/design/tokens';
import { SYMBOL_VIEW } from '@/core/widgets/brand/SymbolShape';
import { Path, Svg } from '@/platform/drawing';
import { Animated, type SharedValue, useAnimatedStyle } from '@/platform/motion';
import { dots, lettering, symbol } from './choreography';
import { SplashDot } from './SplashDot';
import { follow } from './track';

const { symbol: stage, wordmark } = splashArtwork;

type Props = { colors: Palette; progress: SharedValue<number> };

/** The symbol that moves aside and becomes the first letter of the name. */
export function SplashWordmark({ colors, progress }: Props) {
  const moving = useAnimatedStyle(() => ({
    transform: [
      { translateX: follow(progress, symbol.shift) },
      { scale: follow(progress, symbol.scale) },
    ],
  }));
  return (
    <View accessible role="img" aria-label="کلوا" style={styles.stage}>
      <OtherLetters ink={colors.home.ink} progress={progress} />
      <Animated.View style={[StyleSheet.absoluteFill, moving]}>
        <Svg width={stage} height={stage} viewBox={SYMBOL_VIEW}>
          <Path d={body} fill={colors.home.ink} />
        </Svg>
        {dots.map((dot) => (
          <SplashDot key={dot.outline} dot={dot} color={colors.logo.accent} progress={progress} />
        ))}
      </Animated.View>
    </View>
  );
}

function OtherLetters({ ink, progress }: { ink: string; progress: SharedValue<number> }) {
  const uncovering = useAnimatedStyle(() => ({
    transform: [{ translateX: follow(progress, lettering.window) }],
  }));
  const standing = useAnimatedStyle(() => ({
    transform: [{ translateX: -follow(progress, lettering.window) }],
  }));
  const arriving = useAnimatedStyle(() => ({
    opacity: follow(progress, lettering.opacity),
    transform: [{ translateX: follow(progress, lettering.shift) }],
  }));
  return (
    <Animated.View style={[styles.window, uncovering]}>
      <Animated.View style={standing}>
        <Animated.View style={arriving}>
          <Svg {...wordmark} viewBox={wordmarkView}>
            <Path d={trailingLetters} fill={ink} />
          </Svg>
        </Animated.View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  stage: { width: stage, height: stage },
  window: {
    ...wordmark,
    position: 'absolute',
    left: (stage - wordmark.width) / 2 + 4,
    top: -4,
    overflow: 'hidden',
  },
});
