/*
 * Gives the text and circle styles for each kind of day from a palette. Kinds share styles where
 * they should look alike: ovulation has the number of a fertile day and adds a dotted circle. The
 * record type makes a new kind of day fail to compile until it has a mark here.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import type { DayLook } from './dayLook';

type DayMark = { number: TextStyle; circle?: ViewStyle };

/**
 * `as const` keeps 'dotted' a literal, which the style type needs.
 */
const dotted = (borderColor: string) =>
  ({ borderWidth: 1.5, borderStyle: 'dotted', borderColor }) as const;

/** By the kind of a day: its number, and its circle where it has one; in the month as in the year. */
export function dayMarks(colors: Palette): Record<DayLook['kind'], DayMark> {
  const { ink, brand, brandDark, onBrand, tealDeep } = colors;
  const numbers = StyleSheet.create({
    plain: { color: ink },
    fertile: { color: tealDeep },
    period: { color: onBrand },
    estimated: { color: brandDark },
  });
  const circles = StyleSheet.create({
    ovulation: dotted(tealDeep),
    period: { backgroundColor: brand },
    estimated: dotted(brand),
  });
  const estimated = { number: numbers.estimated, circle: circles.estimated };
  return {
    plain: { number: numbers.plain },
    fertile: { number: numbers.fertile },
    ovulation: { number: numbers.fertile, circle: circles.ovulation },
    period: { number: numbers.period, circle: circles.period },
    estimatedPeriod: estimated,
    periodGap: estimated,
  };
}
