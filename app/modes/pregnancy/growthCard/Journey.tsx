/*
 * Draws the shown week as a share of forty, with the trimester names below the line and the
 * current one set apart. It only renders its props: the week fills the line, while the trimester
 * comes in separately and isn't derived here.
 */
import { toUiDigits } from 'domain/digits';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { trimesterNames } from '../stages';

const TERM = 40;

/**
 * `trimester` is a position in trimesterNames counted from 0, so 1 marks the second name.
 */
type Props = { week: number; trimester: number; isOwn: boolean };

/** How much of the forty weeks lies behind the shown one. */
export function Journey({ week, trimester, isOwn }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // Caps the line and the value given to screen readers, but not the printed week. Week 10 fills
  // 25%; week 42 fills 100% and still reads as 42. There is no lower limit here, so the caller
  // must not pass a negative week.
  const done = Math.min(TERM, week);
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <AppText weight="semibold" style={styles.title}>
          {isOwn ? 'مسیر بارداری تو' : 'مرور مسیر بارداری'}
        </AppText>
        <AppText style={styles.small}>{`${toUiDigits(week)} از ${TERM} هفته`}</AppText>
      </View>
      <View
        role="progressbar"
        aria-label="مسیر نمایش‌داده‌شده"
        aria-valuemin={0}
        aria-valuemax={TERM}
        aria-valuenow={done}
        style={styles.track}
      >
        <LinearGradient
          colors={[colors.home.peach, colors.home.accent]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[styles.fill, { width: `${(done / TERM) * 100}%` }]}
        />
      </View>
      <View style={styles.row}>
        {trimesterNames.map((name, index) => (
          <AppText
            key={name}
            weight={index === trimester ? 'bold' : 'regular'}
            // Each stands under its third of the line.
            maxFontSizeMultiplier={1.3}
            style={[styles.small, index === trimester && styles.now]}
          >
            {name}
          </AppText>
        ))}
      </View>
    </View>
  );
}

/**
 * The track and the row of names are both reversed, so the fill grows from the side where the
 * first trimester stands. Changing only one of them would set the line against its labels.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { gap: spacing.sm },
    row: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
    },
    title: { ...homeTypography.body, color: colors.home.ink },
    small: { ...homeTypography.tiny, color: colors.home.muted },
    now: { color: colors.scheme === 'light' ? colors.home.accentInk : colors.home.accent },
    track: {
      height: 6,
      flexDirection: 'row-reverse',
      overflow: 'hidden',
      borderRadius: radius.pill,
      backgroundColor: colors.home.line,
    },
    fill: { height: '100%', borderRadius: radius.pill },
  });
