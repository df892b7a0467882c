/*
 * Draws one tick per week and turns touches into a place in the range. The chosen week is not kept
 * here: it comes in as a prop, a touch or one of the next and previous actions asks for another
 * through onGo, and the new prop then restyles the ticks. The one state is the measured width,
 * which pick needs to read a position.
 */
import { toUiDigits } from 'domain/digits';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { adjustableProps } from '@/platform/adjustable';
import { Gesture, GestureDetector } from '@/platform/gestures';

type Props = { week: number; lowest: number; highest: number; onGo: (week: number) => void };

/** Sideways, this much takes the touch from the page; downwards, it leaves it there. */
const SLOP = 6;

/** All weeks from left to right; a tap or a drag picks one. */
export function WeekTimeline({ week, lowest, highest, onGo }: Props) {
  const styles = useThemedStyles(sheet);
  // Starts at 1, not 0, so that pick never divides by zero before the first layout is measured.
  const [width, setWidth] = useState(1);
  // The share of the width is held between 0 and 1, so a drag past either edge stays at that end.
  // With weeks 4 to 40 on a width of 300, x = 100 gives 4 + 1/3 * 36 = 16. Nothing is rounded
  // here, so onGo must accept fractions: x = 110 gives 17.2.
  const pick = ({ x }: { x: number }) =>
    onGo(lowest + Math.min(1, Math.max(0, x / width)) * (highest - lowest));
  const drag = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onUpdate(pick);
  // A touch that stays within SLOP never activates the pan, so it needs a gesture of its own.
  const tap = Gesture.Tap().runOnJS(true).onEnd(pick);
  // Both ends are included, hence the + 1: 4 to 40 makes 37 ticks.
  const weeks = Array.from({ length: highest - lowest + 1 }, (_, index) => lowest + index);
  return (
    <View>
      <GestureDetector gesture={Gesture.Race(drag, tap)} touchAction="pan-y">
        <View
          {...adjustableProps({
            next: { label: 'هفته بعد', run: () => onGo(week + 1) },
            previous: { label: 'هفته قبل', run: () => onGo(week - 1) },
          })}
          accessible
          // The week's name above says it already.
          aria-live="off"
          aria-label="مرور هفته‌های بارداری"
          aria-valuemin={lowest}
          aria-valuemax={highest}
          aria-valuenow={week}
          aria-valuetext={`هفته ${toUiDigits(week)}`}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          style={styles.area}
        >
          {weeks.map((tick, index) => (
            <View
              key={tick}
              style={[
                styles.tick,
                { left: `${(index / (highest - lowest)) * 98}%` },
                tick % 4 === 0 && styles.fourth,
                tick < week && styles.past,
                tick === week && styles.shown,
              ]}
            />
          ))}
        </View>
      </GestureDetector>
      <View style={styles.ends}>
        <AppText style={styles.end}>{`هفته ${toUiDigits(lowest)}`}</AppText>
        <AppText style={styles.end}>{`هفته ${toUiDigits(highest)}`}</AppText>
      </View>
    </View>
  );
}

/**
 * Order in the tick's style list matters, as later entries win: a shown week that is also a fourth
 * one gets height 32, not 18. Ticks are placed by their left edge, so they spread over 98% to
 * leave the last one room inside the area.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    area: { height: 44, justifyContent: 'center' },
    tick: {
      position: 'absolute',
      width: 2,
      height: 10,
      borderRadius: radius.pill,
      backgroundColor: colors.home.line,
    },
    fourth: { height: 18 },
    past: { backgroundColor: colors.home.peach },
    shown: { width: 4, height: 32, backgroundColor: colors.home.accent },
    ends: { flexDirection: 'row', justifyContent: 'space-between' },
    end: { ...homeTypography.tiny, color: colors.home.muted },
  });
