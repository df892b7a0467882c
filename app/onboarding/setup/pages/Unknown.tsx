import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography } from '@/core/tokens';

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
