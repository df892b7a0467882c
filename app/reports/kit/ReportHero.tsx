/*
 * Draws a dark rounded card that fades in while it slides up, with two radial glows half hidden in
 * opposite corners. One progress value from `useEntrance` feeds both opacity and offset, so the
 * two stay in step. The glows come before the children in the tree, so the content is painted over
 * them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { Circle, Defs, RadialGradient, Stop, Svg } from '@/platform/drawing';
import { Animated, useAnimatedStyle } from '@/platform/motion';
import { useEntrance } from './useEntrance';

/**
 * Side of the square that holds a glow. The sheet shifts it out by half, 120 of 240, which puts
 * the circle's centre on the card's corner and leaves a quarter of it inside.
 */
const GLOW = 240;
/** Some browsers leave pieces of the cards below where they were when the fade began. */
const ownLayer = { willChange: 'opacity' } as ViewStyle;

/** The dark card that opens a report. */
export function ReportHero({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const progress = useEntrance(600);
  // At progress 0 the card is transparent and `spacing.md` too low, at 0.5 half of that, at 1 in
  // its place.
  const entrance = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: spacing.md * (1 - progress.get()) }],
  }));
  return (
    <Animated.View style={[styles.hero, ownLayer, entrance]}>
      <View style={[styles.glow, styles.top]}>
        <Glow id="top" color={colors.reportHero.glow} />
      </View>
      <View style={[styles.glow, styles.bottom]}>
        <Glow id="bottom" color={colors.reportHero.glowSoft} />
      </View>
      {children}
    </Animated.View>
  );
}

/**
 * The circle finds its gradient by name, so the two glows need different ids; with the same one,
 * both could end up in one colour.
 */
function Glow({ id, color }: { id: string; color: string }) {
  const { scheme } = useTheme();
  return (
    <Svg width={GLOW} height={GLOW}>
      <Defs>
        <RadialGradient id={`report-glow-${id}`}>
          <Stop offset="0" stopColor={color} stopOpacity={scheme === 'dark' ? 0.18 : 0.38} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={GLOW / 2} cy={GLOW / 2} r={GLOW / 2} fill={`url(#report-glow-${id})`} />
    </Svg>
  );
}

/**
 * `overflow` cuts the glows off at the rounded edge, and `pointerEvents` lets touches pass through
 * them.
 */
const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({
    hero: {
      gap: spacing.md,
      padding: spacing.xl,
      borderRadius: radius.xl,
      overflow: 'hidden',
      backgroundColor: reportHero.background,
    },
    glow: { position: 'absolute', pointerEvents: 'none' },
    top: { top: -GLOW / 2, left: -GLOW / 2 },
    bottom: { right: -GLOW / 2, bottom: -GLOW / 2 },
  });
