import { type ElementType, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { prefersStillness } from './motions';
import { watch } from './sharedValue';

/** A style that follows the shared values it reads, without React drawing again. */
type Following = { read: () => ViewStyle };

export const useAnimatedStyle = (read: () => ViewStyle): Following => ({ read });
/** What moves in the app's drawings is a matter of style, too, in a browser. */
export const useAnimatedProps = useAnimatedStyle;

/** A motion from one style to another that runs by itself. */
type Played = {
  animationName: { from: ViewStyle; to: ViewStyle };
  animationDuration: number;
  animationTimingFunction?: string;
  animationFillMode?: FillMode;
};

const fade = (animationDuration: number): Played => ({
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration,
});
export const FadeIn = { ...fade(300), duration: fade };
/** What leaves a page vanishes at once. */
export const FadeOut = { duration: () => undefined };

type Css = Record<string, string | number>;
/** In a browser the style sheet is also the function that turns styles into CSS. */
const toCss = (style: object) =>
  (StyleSheet as unknown as (style: object) => [string, Css])(style)[1];

function follow(element: HTMLElement, styles: Following[]) {
  const target = element.style as unknown as Css;
  let written: Css = {};
  const read = () => toCss(styles.map((style) => style.read()));
  return watch(read, (css) => {
    for (const [name, value] of Object.entries(css))
      if (written[name] !== value) target[name] = value;
    written = css;
  });
}

function play(element: HTMLElement, played: Played) {
  const { from, to } = played.animationName;
  const animation = element.animate([toCss(from), toCss(to)], {
    duration: played.animationDuration,
    easing: played.animationTimingFunction ?? 'ease',
    fill: played.animationFillMode,
  });
  return () => animation.cancel();
}

type Style = ViewStyle | Following | Played | false | null | undefined;
type Props = { style?: Style | Style[]; animatedProps?: Following; entering?: Played };

const isFollowing = (style: Style): style is Following => !!style && 'read' in style;
const isPlayed = (style: Style): style is Played => !!style && 'animationName' in style;

function createAnimatedComponent(Component: ElementType) {
  return function AnimatedComponent({ style, animatedProps, entering, ...props }: Props) {
    const drawn = useRef<HTMLElement>(null);
    // It enters once, however often it is drawn.
    const [entrance] = useState(entering);
    const styles = [style, animatedProps].flat(Number.POSITIVE_INFINITY) as Style[];
    const following = styles.filter(isFollowing);
    const played = styles.find(isPlayed) ?? entrance;
    const plain = styles.filter((part) => part && !isFollowing(part) && !isPlayed(part));

    // After every drawing, which may have changed the same properties.
    useLayoutEffect(() => {
      if (drawn.current && following.length > 0) return follow(drawn.current, following);
    });
    useLayoutEffect(() => {
      if (drawn.current && played && !prefersStillness()) return play(drawn.current, played);
    }, [played]);
    return <Component {...props} ref={drawn} style={plain} />;
  };
}

export const Animated = {
  View: createAnimatedComponent(View),
  Text: createAnimatedComponent(Text),
  ScrollView,
  createAnimatedComponent,
};
