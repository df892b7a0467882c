/*
 * Offers the ranges as a row of choices in a rounded track, with an optional caption beside it. It
 * keeps no choice of its own: a press hands the option's value to `onSelect`, and the mark moves
 * only once the parent passes the new value back as `selected`. The system's font scale decides
 * whether the caption may drop below the track.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Choice } from '@/core/widgets/inputs/Choice';
import type { ReportRange } from '../ranges';
import { reportStyles } from './reportStyles';

type Props = {
  /**
   * The values double as list keys, so each may occur only once.
   */
  options: readonly { value: ReportRange; label: string }[];
  /**
   * A value that is not among the options leaves none of them marked.
   */
  selected: ReportRange;
  onSelect: (value: ReportRange) => void;
  caption?: string;
};

/** How far back the report looks. */
export function ReportSegment({ options, selected, onSelect, caption }: Props) {
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  // At a scale of 1 or less the row stays on one line and the caption shrinks, cut off after its
  // first line. At 1.3, say, the row may wrap.
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[styles.row, fontScale > 1 && styles.large]}>
      <View style={styles.track}>
        {options.map(({ value, label }) => (
          <Choice
            key={value}
            role="button"
            label={`بازه: ${label}`}
            chosen={value === selected}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => onSelect(value)}
            style={styles.option}
            chosenStyle={styles.selected}
          >
            <AppText
              weight={value === selected ? 'bold' : 'regular'}
              style={[styles.label, value === selected && styles.selectedLabel]}
            >
              {label}
            </AppText>
          </Choice>
        ))}
      </View>
      {caption && (
        <AppText numberOfLines={1} style={[report.tiny, styles.caption]}>
          {caption}
        </AppText>
      )}
    </View>
  );
}

/**
 * An option is at least 38 high, and the slop of 6 above and 6 below asks for a touch height of
 * 50. The sides get none, because the neighbours lie right there.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    // Larger letters leave the caption no room worth having beside the track.
    large: { flexWrap: 'wrap' },
    track: {
      flexDirection: 'row-reverse',
      padding: 3,
      borderRadius: radius.pill,
      backgroundColor: home.pressed,
    },
    option: {
      minHeight: 38,
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderRadius: radius.pill,
    },
    selected: { backgroundColor: home.surface },
    label: { ...homeTypography.caption, color: home.muted },
    selectedLabel: { color: home.ink },
    caption: { flexShrink: 1, textAlign: 'left' },
  });
