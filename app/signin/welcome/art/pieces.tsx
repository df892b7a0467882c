import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

/** The square that every picture is drawn in. */
export const STAGE = 236;

/**
 * A string mark is always taken as a colour and drawn as a dot, so a word or an emoji passed as a
 * string would not show up as text. Anything else is rendered as it is.
 */
type ChipProps = { text: string; mark: string | ReactNode; style?: StyleProp<ViewStyle> };

/** A short note that hovers over a picture, marked by a dot of a colour or by an icon. */
export function FloatingChip({ text, mark, style }: ChipProps) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={[styles.chip, style]}>
      {typeof mark === 'string' ? <View style={[styles.dot, { backgroundColor: mark }]} /> : mark}
      <AppText maxFontSizeMultiplier={1} style={styles.chipText}>
        {text}
      </AppText>
    </View>
  );
}

/**
 * The style is required, unlike the chip's, because the badge is absolute and needs the caller to
 * say where it goes.
 */
export function Badge({ text, style }: { text: string; style: StyleProp<ViewStyle> }) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={[styles.badge, style]}>
      <AppText weight="semibold" maxFontSizeMultiplier={1} style={styles.badgeText}>
        {text}
      </AppText>
    </View>
  );
}

/** Two bars that stand for lines of text. */
export function TextLines() {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.lines}>
      <View style={[styles.line, { width: 96 }]} />
      <View style={[styles.line, { width: 56, opacity: 0.75 }]} />
    </View>
  );
}

/**
 * The chip's reversed row sets the mark to the right of the text, in reading order for Persian.
 * Likewise the placeholder lines end flush right, so the shorter one is ragged on the left.
 */
const sheet = ({ intro, brand, onBrand }: Palette) =>
  StyleSheet.create({
    chip: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      height: 32,
      paddingHorizontal: spacing.md,
      borderRadius: radius.pill,
      borderWidth: 1,
      borderColor: intro.floatChipBorder,
      backgroundColor: intro.floatChipBg,
    },
    dot: { width: 8, height: 8, borderRadius: 4 },
    chipText: { fontSize: 12, lineHeight: 20, color: intro.textPrimary },
    badge: {
      position: 'absolute',
      height: 30,
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderRadius: radius.pill,
      backgroundColor: brand,
    },
    badgeText: { fontSize: 12, lineHeight: 20, color: onBrand },
    lines: { alignItems: 'flex-end', gap: spacing.sm },
    line: { height: 8, borderRadius: 4, backgroundColor: intro.lineSoft },
  });
