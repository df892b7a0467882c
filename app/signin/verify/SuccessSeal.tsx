/*
 * Plays the success scene: a disc springs up, a check is drawn on it, a ring spreads out and three
 * dots rise above. A change of status to success starts everything at once, and the order on
 * screen comes from the delays in otpSuccessTiming alone. Each animation drives a shared value
 * from 0 to 1, which the animated styles turn into size, place and opacity. Any other status sets
 * the values back to 0, where nothing is visible.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { Path, Svg } from '@/platform/drawing';
import {
  Animated,
  Easing,
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from '@/platform/motion';
import { otpSuccessTiming } from './otpSuccessTiming';
import type { CodeStatus } from './useVerification';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const SIZE = 84;
/**
 * Must be no shorter than the check path, which measures about 19.8 in viewBox units (6.4 down and
 * 13.4 up). At an offset of 21 the path then falls wholly in the gap, at 0 wholly in the dash.
 */
const CHECK_LENGTH = 21;
/**
 * Measured from the middle of the disc, whose radius is 42, so the dots end up above its edge. The
 * x values also serve as keys and must stay different.
 */
const dotPlaces = [
  { x: 0, y: -66 },
  { x: -9, y: -52 },
  { x: 9, y: -52 },
];

type Props = { status: CodeStatus; reduced: boolean };

/** What grows in place of the cells once the code was right. */
export function SuccessSeal({ status, reduced }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { scale, check, ripple } = useSealMotion(status, reduced);
  const sealed = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // Without the case for 0 the ring would wait at opacity 0.8 before its start. Halfway, at 0.5,
  // it has opacity 0.4 and scale 1.45; at 1 it has faded out.
  const rippled = useAnimatedStyle(() => {
    const spread = ripple.get();
    return {
      opacity: spread === 0 ? 0 : 0.8 * (1 - spread),
      transform: [{ scale: 1 + 0.9 * spread }],
    };
  });
  const drawn = useAnimatedProps(() => ({
    strokeDashoffset: CHECK_LENGTH * (1 - check.get()),
  }));
  // The pieces are absolute and name no edges, so the parent has to centre its children for them
  // to share one middle.
  return (
    <>
      <Animated.View style={[styles.disc, styles.ripple, rippled]} />
      <Animated.View style={[styles.disc, styles.seal, sealed]}>
        <Svg width={38} height={38} viewBox="0 0 24 24">
          <AnimatedPath
            d="M5 12.5 L9.5 17 L19 7.5"
            fill="none"
            stroke={colors.home.background}
            strokeWidth={2.4}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeDasharray={CHECK_LENGTH}
            animatedProps={drawn}
          />
        </Svg>
      </Animated.View>
      {dotPlaces.map((place, index) => (
        <BrandDot key={place.x} place={place} index={index} status={status} reduced={reduced} />
      ))}
    </>
  );
}

function useSealMotion(status: CodeStatus, reduced: boolean) {
  const scale = useSharedValue(0);
  const check = useSharedValue(0);
  const ripple = useSharedValue(0);
  useEffect(() => {
    if (status !== 'success') {
      for (const value of [scale, check, ripple]) value.set(0);
      return;
    }
    const { collapse, seal } = otpSuccessTiming;
    // The ripple is left at 0 here and so stays unseen; the disc grows without a spring and the
    // check is there at once.
    if (reduced) {
      scale.set(withDelay(collapse, withTiming(1, { duration: 150 })));
      check.set(withDelay(collapse, withTiming(1, { duration: 0 })));
      return;
    }
    const easing = Easing.out(Easing.quad);
    // With this little damping the disc swings a bit past full size before it settles.
    scale.set(withDelay(seal, withSpring(1, { mass: 1, damping: 10, stiffness: 170 })));
    // Counted from the success, the check runs from 740 to 1120 ms and the ripple from 670 to 1570
    // ms, both over before the leave time of 2400.
    check.set(withDelay(seal + 220, withTiming(1, { duration: 380, easing })));
    ripple.set(withDelay(seal + 150, withTiming(1, { duration: 900, easing })));
  }, [status, reduced, scale, check, ripple]);
  return { scale, check, ripple };
}

type DotProps = Props & { place: { x: number; y: number }; index: number };

function BrandDot({ place, index, status, reduced }: DotProps) {
  const styles = useThemedStyles(sheet);
  const rise: SharedValue<number> = useSharedValue(0);
  useEffect(() => {
    if (status !== 'success') {
      rise.set(0);
      return;
    }
    // Dots start 70 ms apart, at 940, 1010 and 1080 ms; with reduced motion all come together at
    // 420.
    rise.set(
      reduced
        ? withDelay(otpSuccessTiming.collapse, withTiming(1, { duration: 150 }))
        : withDelay(
            otpSuccessTiming.dots + index * 70,
            withSpring(1, { mass: 1, damping: 9, stiffness: 180 }),
          ),
    );
  }, [status, reduced, index, rise]);
  // The spring can carry the value past 1, hence the cap on opacity, which is already full after a
  // third of the way.
  const risen = useAnimatedStyle(() => {
    const way = rise.get();
    return {
      opacity: Math.min(1, 3 * way),
      transform: [
        { translateX: place.x * way },
        { translateY: place.y * way },
        { scale: 0.2 + 0.8 * way },
      ],
    };
  });
  return (
    <View style={styles.dotPlace}>
      <Animated.View style={[styles.dot, risen]} />
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    disc: { position: 'absolute', width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
    ripple: { borderWidth: 2, borderColor: colors.home.sage },
    seal: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.home.sageInk },
    dotPlace: { position: 'absolute' },
    dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.logo.accent },
  });
