import { toUiDigits } from 'domain/digits';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { SnapScroll } from '@/platform/SnapScroll';

type Props = {
  min: number;
  max: number;
  value: number;
  /** What is chosen, for the screen reader. */
  label: string;
  caption?: string;
  onChange: (value: number) => void;
};

const ROW = 52;
const WINDOW = 5 * ROW;

/** Picks a whole number by turning a wheel to it, or by touching it. */
export function WheelPicker({ min, max, value, label, caption, onChange }: Props) {
  const styles = useThemedStyles(sheet);
  const within = (number: number) => Math.min(max, Math.max(min, number));
  return (
    <View aria-label={`${label}: ${toUiDigits(value)}`} role="group">
      {caption ? <AppText style={styles.caption}>{caption}</AppText> : null}
      <View style={styles.window}>
        <View style={styles.band} />
        <SnapScroll
          height={WINDOW}
          interval={ROW}
          offset={(within(value) - min) * ROW}
          padding={(WINDOW - ROW) / 2}
          onRest={(offset) => {
            const chosen = within(min + Math.round(offset / ROW));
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
      role="button"
      aria-selected={distance === 0}
      onPress={() => onPress(number)}
      style={styles.row}
    >
      <AppText weight={distance === 0 ? 'bold' : 'regular'} style={[styles.number, look]}>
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
    window: { height: WINDOW, marginTop: spacing.md },
    band: {
      position: 'absolute',
      top: (WINDOW - ROW) / 2,
      left: '12%',
      right: '12%',
      height: ROW,
      borderRadius: radius.md,
      backgroundColor: colors.home.accentSoft,
    },
    row: { height: ROW, justifyContent: 'center' },
    number: { textAlign: 'center' },
    current: { ...readingTypography.title, color: colors.home.ink },
    near: { ...readingTypography.hero, color: colors.home.muted },
    far: { ...readingTypography.heading, opacity: 0.5, color: colors.home.muted },
  });
