/*
 * Paints the backdrop of the intro: a fixed gradient, one glow for each slide and two hazes over
 * them. The caller owns scrollX, and everything sideways or fading is worked out from it inside
 * animated styles, so the lights follow the finger without a render. Only the slow up and down of
 * the hazes runs on its own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/core/design/theme';
import { SoftLight } from '@/core/widgets/brand/SoftLight';
import {
  Animated,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from '@/platform/motion';
import { introSlides } from './introSlides';
import { useSwing } from './useSwing';

type Props = { scrollX: SharedValue<number>; width: number };

/** Night behind the pages, lit in the colour of the one in view. */
export function IntroBackdrop({ scrollX, width }: Props) {
  const { intro } = useTheme().colors;
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.backdrop]}>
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
  const fading = useAnimatedStyle(() => {
    // The distance from this page in pages. At width 400 and scroll 500, page 1 is 0.25 away and
    // shows at 0.75, while page 2 is -0.75 away and shows at 0.25; neighbours thus cross-fade and
    // the rest stay dark.
    const away = scrollX.get() / width - page;
    return { opacity: interpolate(away, [-1, 0, 1], [0, 1, 0], Extrapolation.CLAMP) };
  });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.glow, fading]}>
      <View style={styles.outer}>
        <SoftLight id={`glow-outer-${page}`} {...light(color)} width={620} height={520} />
      </View>
      <View style={styles.inner}>
        <SoftLight id={`glow-inner-${page}`} {...light(color)} width={400} height={360} />
      </View>
    </Animated.View>
  );
}

function Hazes({ scrollX, width }: Props) {
  const { intro } = useTheme().colors;
  const drift = useSwing(7000);
  // The scroll position of the last page; with three slides of 400 it is 800. The floor of 1 keeps
  // the input range from shrinking to a single point when the width is 0 or there is one slide.
  const end = Math.max(1, (introSlides.length - 1) * width);
  // The two hazes cross in opposite directions, sideways with the scroll and upright with the
  // shared swing. This one stands at 0 when the scroll is halfway.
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
      <Animated.View style={[styles.warm, warm]}>
        <SoftLight id="haze-warm" {...light(intro.blobWarm)} width={340} />
      </Animated.View>
      <Animated.View style={[styles.cool, cool]}>
        <SoftLight id="haze-cool" {...light(intro.blobCool)} width={340} />
      </Animated.View>
    </>
  );
}

/** "rgba(…)" as a colour and its strength. */
function light(rgba: string) {
  // Picks the numbers out in order: "rgba(10, 20, 30, 0.5)" gives rgb(10, 20, 30) with strength
  // 0.5, and a colour without a fourth number gets 1. A hex colour would not be read properly.
  const [red, green, blue, strength = 1] = (rgba.match(/[\d.]+/g) ?? []).map(Number);
  return { color: `rgb(${red}, ${green}, ${blue})`, strength };
}

/**
 * The negative margins of outer and inner are half the heights given to their lights, 520 and 360,
 * and must change with them to stay centred on the 33% line.
 */
const styles = StyleSheet.create({
  backdrop: { pointerEvents: 'none' },
  glow: { alignItems: 'center' },
  // Around the picture, whose middle stands a third down the screen.
  outer: { position: 'absolute', top: '33%', marginTop: -260, opacity: 0.55 },
  inner: { position: 'absolute', top: '33%', marginTop: -180, opacity: 0.8 },
  warm: { position: 'absolute', top: 44, right: -150 },
  cool: { position: 'absolute', top: 265, left: -175 },
});
