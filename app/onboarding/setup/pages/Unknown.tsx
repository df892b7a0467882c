/*
 * Draws an underlined text button for leaving a question unanswered. It stores nothing: the label
 * and the effect of a tap both come from the parent.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';

/**
 * While busy is true the press is disabled, so a second tap can't act during a running save.
 */
type Props = { label: string; busy: boolean; onPress: () => void };

/** The way on for whoever does not know the answer; it never scrolls out of sight. */
export function Unknown({ label, busy, onPress }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Press disabled={busy} onPress={onPress} style={styles.control}>
      <AppText weight="medium" style={styles.text}>
        {label}
      </AppText>
    </Press>
  );
}

/**
 * The least height keeps the target easy to hit although the control looks like a line of text.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    control: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
    text: {
      ...readingTypography.body,
      textAlign: 'center',
      textDecorationLine: 'underline',
      color: colors.home.ink,
    },
  });
