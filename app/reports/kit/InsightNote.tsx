/*
 * Renders a tinted note with an icon tile, a sentence and an optional smaller detail. The tone,
 * lilac unless given, steers the colours in step: the background through the sheet, the icon's ink
 * through a lookup, and for peach the tile as well.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';
import { reportStyles } from './reportStyles';
import { type Sentence, Words } from './Words';

type Props = {
  /**
   * Each tone is used as a key in both `inks` and the sheet, so a new one needs an entry in each.
   */
  tone?: 'lilac' | 'peach' | 'sage';
  icon: IconName;
  text: Sentence;
  detail?: string;
};

/** Something that her records show. */
export function InsightNote({ tone = 'lilac', icon, text, detail }: Props) {
  const { colors } = useTheme();
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  // Icon takes a colour as a prop, so the inks are read from the palette here and not from the
  // sheet.
  const inks = {
    lilac: colors.home.lilacInk,
    peach: colors.home.accentInk,
    sage: colors.home.sageInk,
  };
  return (
    <View style={[styles.note, styles[tone]]}>
      <View style={[styles.tile, tone === 'peach' && styles.peachTile]}>
        <Icon name={icon} size={18} color={inks[tone]} />
      </View>
      <View style={report.free}>
        <AppText style={report.body}>
          <Words of={text} />
        </AppText>
        {detail && <AppText style={report.tiny}>{detail}</AppText>}
      </View>
    </View>
  );
}

/**
 * The tile is home.surface by default; peachTile must come after it in the style array to replace
 * that colour.
 */
const sheet = ({ home, reportHero }: Palette) =>
  StyleSheet.create({
    note: {
      flexDirection: 'row-reverse',
      alignItems: 'flex-start',
      gap: spacing.md,
      padding: spacing.md,
      borderRadius: radius.md,
    },
    lilac: { backgroundColor: home.lilacSoft },
    peach: { backgroundColor: reportHero.doctor },
    sage: { backgroundColor: home.sageSoft },
    tile: {
      width: 34,
      height: 34,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
      backgroundColor: home.surface,
    },
    // Its ink is dark in both palettes.
    peachTile: { backgroundColor: home.peach },
  });
