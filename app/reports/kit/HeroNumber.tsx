/*
 * Shows a large number with its unit, and a sentence beneath it. Number and unit form one
 * accessible element, so a screen reader speaks them together, while the sentence stays a separate
 * text.
 */
import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { type Sentence, Words } from './Words';

/**
 * The value is drawn as given, so any rounding has to be done by the caller.
 */
type Props = { value: number; unit: string; lead: Sentence };

/** The one figure that the hero is about, and a sentence on it. */
export function HeroNumber({ value, unit, lead }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View>
      <View accessible role="img" aria-label={toUiDigits(`${value} ${unit}`)} style={styles.line}>
        <AppText weight="bold" style={styles.value}>
          {value}
        </AppText>
        <AppText weight="semibold" style={styles.unit}>
          {unit}
        </AppText>
      </View>
      <AppText style={styles.lead}>
        <Words of={lead} />
      </AppText>
    </View>
  );
}

/**
 * Baseline alignment sets the small unit on the same line as the large figure. Only the unit may
 * shrink, so a long one gives way before the number does.
 */
const sheet = ({ reportHero }: Palette) =>
  StyleSheet.create({
    line: { flexDirection: 'row-reverse', alignItems: 'baseline', gap: spacing.sm },
    value: { ...homeTypography.dial, color: reportHero.ink },
    unit: { ...homeTypography.body, flexShrink: 1, color: reportHero.muted },
    lead: { ...homeTypography.body, color: reportHero.ink },
  });
