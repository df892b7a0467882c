/*
 * Lays out a row of equally wide figures, each with a label above and a detail below. Every figure
 * is a single accessible element whose label joins the three texts, with digits converted by
 * toUiDigits.
 */
import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

/**
 * The label is also the React key, so two figures in one row must not share it. The value arrives
 * as finished text.
 */
type Stat = { label: string; value: string; detail: string };

/** Key figures side by side at the foot of the hero. */
export function HeroStats({ items }: { items: Stat[] }) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.row}>
      {items.map(({ label, value, detail }, index) => (
        <View
          key={label}
          accessible
          role="img"
          aria-label={toUiDigits(`${label}: ${value}، ${detail}`)}
          style={[styles.item, index > 0 && styles.neighbour]}
        >
          <AppText numberOfLines={1} style={styles.small}>
            {label}
          </AppText>
          <AppText weight="bold" numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
            {value}
          </AppText>
          <AppText numberOfLines={2} style={styles.small}>
            {detail}
          </AppText>
        </View>
      ))}
    </View>
  );
}

/**
 * The row runs in reverse, so each later item stands to the left of the one before it. That is why
 * the dividing line is on the right edge, and why the first item, at index 0, goes without it.
 */
const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row-reverse',
      paddingTop: spacing.md,
      borderTopWidth: 1,
      borderTopColor: reportHero.line,
    },
    item: { flex: 1 },
    neighbour: {
      marginRight: spacing.sm,
      paddingRight: spacing.sm,
      borderRightWidth: 1,
      borderRightColor: reportHero.line,
    },
    small: { ...homeTypography.tiny, color: reportHero.muted },
    value: { ...homeTypography.heading, fontSize: 15, color: reportHero.ink },
  });
