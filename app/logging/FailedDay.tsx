import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

/** Says that a day could not be read; a press reads it again. */
export function FailedDay({ error, onRetry }: { error: string; onRetry: () => void }) {
  const styles = useThemedStyles(sheet);
  return (
    <Press label={error} onPress={onRetry} style={styles.block}>
      <AppText aria-live="polite" style={styles.text}>
        {error}
      </AppText>
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { minHeight: 96, justifyContent: 'center', paddingHorizontal: spacing.xl },
    text: { ...readingTypography.body, textAlign: 'center', color: colors.home.ink },
  });
