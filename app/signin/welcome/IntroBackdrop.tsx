import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { introSlides } from './introSlides';
import { useSwing } from './useSwing';

type Props = { scrollX: SharedValue<number>; width: number };

/** Night behind the pages, lit in the colour of the one in view. */
export function IntroBackdrop({ scrollX, width }: Props) {
  const { intro } = useTheme().colors;
  return (
    <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
      <LinearGradient
        colors={intro.base}
        locations={[0, 0.55, 1]}
        style={StyleSheet.absoluteFill}
      />
      {introSlides.map(({ id }, page) => (
        <Glow key={id} color={intro.glow[id]} page={page} scrollX={scrollX} width={width} />
      ))}
      <Hazes scrollX={scrollX} width={width} />
    </View>
  );
}

function Glow({ color, page, scrollX, width }: Props & { color: string; page: number }) {
  const styles = useThemedStyles(sheet);
  const fading = useAnimatedStyle(() => {
    const away = scrollX.get() / width - page;
    return { opacity: interpolate(away, [-1, 0, 1], [0, 1, 0], Extrapolation.CLAMP) };
  });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.glow, fading]}>
      <View style={[styles.outer, { backgroundColor: color }]} />
      <View style={[styles.inner, { backgroundColor: color }]} />
    </Animated.View>
  );
}

function Hazes({ scrollX, width }: Props) {
  const styles = useThemedStyles(sheet);
  const drift = useSwing(7000);
  const end = Math.max(1, (introSlides.length - 1) * width);
  const warm = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(scrollX.get(), [0, end], [70, -70], Extrapolation.CLAMP) },
      { translateY: 18 * drift.get() },
    ],
  }));
  const cool = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(scrollX.get(), [0, end], [-56, 56], Extrapolation.CLAMP) },
      { translateY: -16 * drift.get() },
    ],
  }));
  return (
    <>
      <Animated.View style={[styles.warm, warm]} />
      <Animated.View style={[styles.cool, cool]} />
    </>
  );
}

const sheet = ({ intro }: Palette) =>
  StyleSheet.create({
    glow: { alignItems: 'center' },
    outer: {
      position: 'absolute',
      top: 40,
      width: 460,
      height: 380,
      borderRadius: 230,
      opacity: 0.55,
    },
    inner: {
      position: 'absolute',
      top: 100,
      width: 280,
      height: 240,
      borderRadius: 140,
      opacity: 0.8,
    },
    warm: {
      position: 'absolute',
      top: 84,
      right: -110,
      width: 260,
      height: 260,
      borderRadius: 130,
      backgroundColor: intro.blobWarm,
    },
    cool: {
      position: 'absolute',
      top: 320,
      left: -120,
      width: 230,
      height: 230,
      borderRadius: 115,
      backgroundColor: intro.blobCool,
    },
  });
