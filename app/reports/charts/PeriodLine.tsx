import { type DateKey, daysBetween } from 'domain/dateKeys';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { gapsBetween } from '../figures/cycles';
import { useWidth } from '../kit/useWidth';
import { spreadLabels } from './spreadLabels';

const EDGE = 14;
const GAP_WIDTH = 60;
/** What the words of a label take of it. */
const LABEL_WIDTH = 38;
const LARGEST_SCALE = 1.2;

type Props = {
  /** What the screen reader says before the gaps. */
  label: string;
  starts: DateKey[];
  today: DateKey;
};

/** Her periods on a line that ends at the left with today. */
export function PeriodLine({ label, starts, today }: Props) {
  const { log } = useTheme().colors;
  const styles = useThemedStyles(sheet);
  const { width, onLayout } = useWidth();
  const first = starts[0] ?? today;
  const span = Math.max(1, daysBetween(first, today));
  const x = (day: DateKey) => width - EDGE - (daysBetween(first, day) / span) * (width - EDGE * 2);
  const gaps = gapsBetween(starts);
  const middles = starts.slice(1).map((to, index) => (x(starts[index] ?? first) + x(to)) / 2);
  const places = spreadLabels(middles, LABEL_WIDTH, { left: LABEL_WIDTH, right: width });
  const spoken = gaps.map((gap) => `${gap} روز`).join('، ') || 'فقط یک پریود ثبت شده';
  return (
    <View
      accessible
      role="img"
      aria-label={`${label}: ${spoken}`}
      onLayout={onLayout}
      style={styles.band}
    >
      {width > 0 && (
        <>
          <View style={styles.line} />
          {starts.map((start) => (
            <View key={start} style={[styles.start, { left: x(start) - EDGE }]}>
              <Icon name="period" variant="filled" size={14} color={log.sex.icon} />
            </View>
          ))}
          {gaps.map((gap, index) => (
            <AppText
              key={starts[index]}
              weight={index === gaps.length - 1 ? 'bold' : 'regular'}
              maxFontSizeMultiplier={LARGEST_SCALE}
              style={[styles.gap, { left: (places[index] ?? 0) - GAP_WIDTH / 2 }]}
            >
              {`${gap} روز`}
            </AppText>
          ))}
          <View style={styles.mark} />
          <AppText weight="bold" maxFontSizeMultiplier={LARGEST_SCALE} style={styles.today}>
            امروز
          </AppText>
        </>
      )}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    band: { height: 76 },
    line: {
      position: 'absolute',
      top: 26,
      right: EDGE,
      left: EDGE,
      height: 2,
      backgroundColor: home.line,
    },
    start: {
      position: 'absolute',
      top: 13,
      width: EDGE * 2,
      height: EDGE * 2,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: EDGE,
      backgroundColor: home.accentSoft,
    },
    gap: {
      ...homeTypography.tiny,
      position: 'absolute',
      top: 48,
      width: GAP_WIDTH,
      textAlign: 'center',
      color: home.ink,
    },
    mark: {
      position: 'absolute',
      top: 8,
      left: EDGE - 3,
      width: 6,
      height: 38,
      borderRadius: 3,
      backgroundColor: home.ink,
    },
    today: { ...homeTypography.tiny, position: 'absolute', top: 48, left: 0, color: home.ink },
  });
