import { toUiDigits } from 'domain/digits';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { chosenState } from '@/platform/chosenState';
import { SnapScroll, snapRowProps } from '@/platform/SnapScroll';
import { useBroughtIntoView } from './StepScroll';
import { useTurning } from './turningWheels';
import { offsetOf, ROW_HEIGHT, valueAt, type WheelRange } from './wheelRows';

type Props = WheelRange & {
  value: number;
  /** What is chosen, for the screen reader. */
  label: string;
  caption?: string;
  onChange: (value: number) => void;
};

/** Two rows above the current one and two below. */
const WINDOW_HEIGHT = 5 * ROW_HEIGHT;
const AROUND_ROW = 2 * ROW_HEIGHT;

/** Picks a whole number by turning a wheel to it, or by touching it. */
export function WheelPicker({ min, max, value, label, caption, onChange }: Props) {
  const styles = useThemedStyles(sheet);
  const { field } = useBroughtIntoView();
  const range = { min, max };
  const [turns, setTurns] = useState(false);
  useTurning(turns);
  return (
    <View
      ref={field}
      collapsable={false}
      aria-label={`${label}: ${toUiDigits(value)}`}
      role="group"
    >
      {caption ? <AppText style={styles.caption}>{caption}</AppText> : null}
      <View style={styles.window}>
        <View style={styles.band} />
        <SnapScroll
          height={WINDOW_HEIGHT}
          interval={ROW_HEIGHT}
          offset={offsetOf(value, range)}
          padding={AROUND_ROW}
          onTurn={() => setTurns(true)}
          onRest={(offset) => {
            setTurns(false);
            const chosen = valueAt(offset, range);
            if (chosen !== value) onChange(chosen);
          }}
        >
          {Array.from({ length: max - min + 1 }, (_, index) => min + index).map((number) => (
            <WheelRow
              key={number}
              number={number}
              distance={Math.abs(number - value)}
              onPress={onChange}
            />
          ))}
        </SnapScroll>
      </View>
    </View>
  );
}

type RowProps = { number: number; distance: number; onPress: (number: number) => void };

function WheelRow({ number, distance, onPress }: RowProps) {
  const styles = useThemedStyles(sheet);
  const look = distance === 0 ? styles.current : distance === 1 ? styles.near : styles.far;
  return (
    <Pressable
      {...snapRowProps}
      role="button"
      {...chosenState(distance === 0)}
      onPress={() => onPress(number)}
      style={styles.row}
    >
      <AppText
        weight={distance === 0 ? 'bold' : 'regular'}
        maxFontSizeMultiplier={1.3}
        style={[styles.number, look]}
      >
        {toUiDigits(number)}
      </AppText>
    </Pressable>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    caption: {
      ...readingTypography.body,
      marginTop: spacing.lg,
      textAlign: 'center',
      color: colors.home.muted,
    },
    window: { height: WINDOW_HEIGHT, marginTop: spacing.md },
    band: {
      position: 'absolute',
      top: AROUND_ROW,
      left: '12%',
      right: '12%',
      height: ROW_HEIGHT,
      borderRadius: radius.md,
      backgroundColor: colors.home.accentSoft,
    },
    row: { height: ROW_HEIGHT, justifyContent: 'center' },
    number: { textAlign: 'center' },
    current: { ...readingTypography.title, color: colors.home.ink },
    near: { ...readingTypography.hero, color: colors.home.muted },
    far: { ...readingTypography.heading, opacity: 0.5, color: colors.home.muted },
  });
