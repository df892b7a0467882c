import { StyleSheet, View } from 'react-native';
import { symbolFrame } from '@/assets/branding/outlines.json';
import { splashArtwork } from '@/core/design/tokens';
import { SYMBOL_VIEW } from '@/core/widgets/brand/SymbolShape';
import { Path, Svg } from '@/platform/drawing';
import { Animated, type SharedValue, useAnimatedStyle } from '@/platform/motion';
import type { dots } from './choreography';
import { follow } from './track';

const { symbol: stage, ripple } = splashArtwork;

type Props = { dot: (typeof dots)[number]; color: string; progress: SharedValue<number> };

/** A dot of the symbol that hops around its own centre, and the ring that runs out from it. */
export function SplashDot({ dot, color, progress }: Props) {
  const hopping = useAnimatedStyle(() => ({
    transform: [{ translateY: follow(progress, dot.lift) }, { scale: follow(progress, dot.scale) }],
  }));
  const spreading = useAnimatedStyle(() => ({
    opacity: follow(progress, dot.ringOpacity),
    transform: [{ scale: follow(progress, dot.ringScale) }],
  }));
  const x = dot.centre.x / symbolFrame;
  const y = dot.centre.y / symbolFrame;
  const ring = { left: x * stage - ripple / 2, top: y * stage - ripple / 2, borderColor: color };
  return (
    <View style={StyleSheet.absoluteFill}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { transformOrigin: [`${100 * x}%`, `${100 * y}%`, 0] },
          hopping,
        ]}
      >
        <Svg width={stage} height={stage} viewBox={SYMBOL_VIEW}>
          <Path d={dot.outline} fill={color} />
        </Svg>
      </Animated.View>
      <Animated.View style={[styles.ring, ring, spreading]} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    width: ripple,
    height: ripple,
    borderRadius: ripple / 2,
    borderWidth: 1.5,
  },
});
