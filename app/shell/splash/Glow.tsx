import { StyleSheet } from 'react-native';
import { SoftLight } from '@/core/widgets/brand/SoftLight';
import { Animated, type SharedValue, useAnimatedStyle } from '@/platform/motion';
import type { glows } from './choreography';
import { follow } from './track';

type Props = {
  glow: (typeof glows)[number];
  color: string;
  strength?: number;
  progress: SharedValue<number>;
  breath: SharedValue<number>;
};

/** One of the soft colours behind the symbol, placed from the middle of the screen. */
export function Glow({ glow, color, strength, progress, breath }: Props) {
  const { size, left, top, tone } = glow;
  const appearing = useAnimatedStyle(() => ({
    opacity: follow(progress, glow.opacity),
    transform: [{ scale: follow(progress, glow.scale) }],
  }));
  const breathing = useAnimatedStyle(() => ({
    transform: [
      { translateX: 6 * breath.get() },
      { translateY: -8 * breath.get() },
      { scale: 1 + 0.08 * breath.get() },
    ],
  }));
  const place = { width: size, height: size, marginLeft: left, marginTop: top };
  return (
    <Animated.View style={[styles.fromCentre, place, appearing]}>
      <Animated.View style={breathing}>
        <SoftLight id={`splash-glow-${tone}`} color={color} strength={strength} width={size} />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fromCentre: { position: 'absolute', left: '50%', top: '50%' } });
