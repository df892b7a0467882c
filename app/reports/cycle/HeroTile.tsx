/*
 * Draws one figure of the hero: a label, a number of days or a text in its place, and a line of
 * detail. The card passes either a value or leaves it out, and the tile needs no other sign to
 * choose.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { type Sentence, Words } from '../kit/Words';

type Props = {
  /**
   * Says which length the tile is about.
   */
  label: string;
  /** In days. */
  value?: number;
  /** Stands where there is no value. */
  none?: string;
  /**
   * Always shown, with or without a value: it says what the number rests on or why there is none
   * yet.
   */
  detail: Sentence;
};

/**
 * A value of 0 counts as no value, since no length is 0 days.
 */
export function HeroTile({ label, value, none = 'هنوز نه', detail }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.tile}>
      <AppText style={styles.small}>{label}</AppText>
      {value ? (
        <View style={styles.line}>
          <AppText weight="bold" style={styles.value}>
            {value}
          </AppText>
          <AppText style={styles.unit}>روز</AppText>
        </View>
      ) : (
        <AppText weight="semibold" style={[styles.unit, styles.none]}>
          {none}
        </AppText>
      )}
      <AppText style={styles.small}>
        <Words of={detail} />
      </AppText>
    </View>
  );
}

/**
 * The number and the text in its place share a line height of 36, so tiles side by side keep their
 * lines level.
 */
const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({
    tile: {
      flex: 1,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: reportHero.tile,
    },
    line: { flexDirection: 'row-reverse', alignItems: 'baseline', gap: spacing.xs },
    value: { fontSize: 24, lineHeight: 36, color: reportHero.ink },
    unit: { ...homeTypography.caption, color: reportHero.ink },
    none: { lineHeight: 36, color: reportHero.muted },
    small: { ...homeTypography.tiny, color: reportHero.muted },
  });
