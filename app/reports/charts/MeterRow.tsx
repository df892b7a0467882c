import { toUiDigits } from 'domain/digits';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Animated, useAnimatedStyle } from '@/platform/motion';
import { reportStyles } from '../kit/reportStyles';
import { useEntrance } from '../kit/useEntrance';

type Props = {
  label: string;
  note?: string;
  count: string;
  /** Length of the bar, 0 to 1. */
  share: number;
  color: string;
};

/** One item of a ranking. */
export function MeterRow({ label, note, count, share, color }: Props) {
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  const { fontScale } = useWindowDimensions();
  const progress = useEntrance(700);
  const growth = useAnimatedStyle(() => ({ transform: [{ scaleX: progress.get() }] }));
  const width = `${Math.min(100, Math.max(4, share * 100))}%` as const;
  return (
    <View
      accessible
      role="img"
      aria-label={toUiDigits([label, count, note].filter(Boolean).join('، '))}
      style={styles.block}
    >
      <View style={report.row}>
        <View style={[report.row, report.free, fontScale > 1 && styles.wrapping]}>
          <AppText weight="semibold" style={report.body}>
            {label}
          </AppText>
          <AppText
            numberOfLines={1}
            style={[report.tiny, report.free, fontScale > 1 && styles.ownWidth]}
          >
            {note}
          </AppText>
        </View>
        <AppText weight="bold" style={report.body}>
          {count}
        </AppText>
      </View>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, { width, backgroundColor: color }, growth]} />
      </View>
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    block: { gap: spacing.xs },
    // In larger letters a note that has no room beside its label stands below.
    wrapping: { flexWrap: 'wrap', rowGap: 0 },
    ownWidth: { flexBasis: 'auto' },
    track: {
      height: 8,
      alignItems: 'flex-end',
      borderRadius: radius.pill,
      backgroundColor: home.pressed,
    },
    fill: { height: 8, borderRadius: radius.pill, transformOrigin: 'right' },
  });
