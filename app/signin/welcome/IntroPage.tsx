/*
 * Shows one intro slide, the picture above and its card below, and moves both with the shared
 * scroll position. Each animated style works out how many pages away this one is and derives fade
 * and shift from that, without a render. State is used only for the measured height, which decides
 * how large the picture is drawn.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '@/core/design/tokens';
import {
  Animated,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from '@/platform/motion';
import { IntroArt } from './art/IntroArt';
import { STAGE } from './art/pieces';
import { IntroCard } from './IntroCard';
import type { IntroSlide } from './introSlides';

type Props = { slide: IntroSlide; page: number; scrollX: SharedValue<number>; width: number };

/** Picture and card hold back towards the middle while their page leaves, the picture more so. */
export function IntroPage({ slide, page, scrollX, width }: Props) {
  const { top } = useSafeAreaInsets();
  // Starting from STAGE draws the picture at full size until the first layout reports the real
  // height.
  const [room, setRoom] = useState(STAGE);
  // Shrinks but never enlarges. Below half of STAGE the picture is left out, yet its container
  // stays and is still measured, so it returns when there is room.
  const scale = Math.min(1, room / STAGE);
  // Half a page away at width 400, the picture is shifted by -80, at opacity 0.5, scale 0.91 and
  // 3.5 degrees.
  const art = useAnimatedStyle(() => {
    const away = clamped(scrollX.get() / width - page);
    return {
      opacity: 1 - Math.abs(away),
      transform: [
        { translateX: -0.4 * width * away },
        { scale: 1 - 0.18 * Math.abs(away) },
        { rotate: `${7 * away}deg` },
      ],
    };
  });
  // At the same half page the card shifts by only -32 and sinks by 13; the difference between the
  // two gives depth.
  const card = useAnimatedStyle(() => {
    const away = clamped(scrollX.get() / width - page);
    return {
      opacity: 1 - Math.abs(away),
      transform: [{ translateX: -0.16 * width * away }, { translateY: 26 * Math.abs(away) }],
    };
  });
  return (
    <View style={[styles.page, { width, paddingTop: top + 72 }]}>
      <Animated.View
        aria-hidden
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
        style={[styles.art, art]}
      >
        {/* Any smaller it would be a stamp. */}
        {scale >= 0.5 && (
          <View style={{ transform: [{ scale }] }}>
            <IntroArt kind={slide.id} />
          </View>
        )}
      </Animated.View>
      <Animated.View style={[styles.card, card]}>
        {/* Larger letters may need more than the page. */}
        <ScrollView showsVerticalScrollIndicator={false}>
          <IntroCard slide={slide} />
        </ScrollView>
      </Animated.View>
    </View>
  );
}

function clamped(away: number) {
  'worklet';
  // The directive above is needed because the animated styles call this on the UI thread. Without
  // the clamp a page two away would get an opacity of -1.
  return interpolate(away, [-1, 1], [-1, 1], Extrapolation.CLAMP);
}

/**
 * The picture takes the height the card leaves over; the card may shrink, and then scrolls inside.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: spacing.xl, paddingBottom: spacing.xl },
  art: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { flexShrink: 1 },
});
