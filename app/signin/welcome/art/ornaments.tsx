/*
 * Wraps or draws decorations that move without end. Each takes a value between 0 and 1 from
 * useSwing and maps it to a transform, and for two of them to an opacity as well.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { Icon } from '@/core/widgets/icons';
import { Animated, Easing, useAnimatedStyle } from '@/platform/motion';
import { useSwing } from '../useSwing';

/**
 * Kept outside the components because useSwing restarts its animation when the easing function
 * changes, as a new one on each render would.
 */
const gentle = Easing.inOut(Easing.quad);

type FloatyProps = { children: ReactNode; distance?: number; duration?: number };

export function Floaty({ children, distance = 10, duration = 3600 }: FloatyProps) {
  const swing = useSwing(duration);
  // The minus lifts the children: by default 10 up in 3.6 seconds, then as long back down.
  const floating = useAnimatedStyle(() => ({
    transform: [{ translateY: -distance * swing.get() }],
  }));
  return <Animated.View style={floating}>{children}</Animated.View>;
}

export function PulseRing({ style }: { style: StyleProp<ViewStyle> }) {
  const swing = useSwing(1400, gentle);
  // The animated style comes last in the array, so its opacity and transform win over the
  // caller's.
  const pulsing = useAnimatedStyle(() => ({
    opacity: 0.5 + 0.4 * swing.get(),
    transform: [{ scale: 1 + 0.1 * swing.get() }],
  }));
  return <Animated.View style={[style, pulsing]} />;
}

export function Sparkle({ style }: { style: StyleProp<ViewStyle> }) {
  const { intro } = useTheme().colors;
  const swing = useSwing(1100, gentle);
  const twinkling = useAnimatedStyle(() => ({
    opacity: 0.5 + 0.5 * swing.get(),
    transform: [{ scale: 0.85 + 0.23 * swing.get() }, { rotate: `${14 * swing.get()}deg` }],
  }));
  return (
    <Animated.View style={[style, twinkling]}>
      <Icon name="sparkle" variant="filled" size={18} color={intro.chipText} />
    </Animated.View>
  );
}
