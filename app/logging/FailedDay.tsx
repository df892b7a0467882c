import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

/** Says that a day could not be read; a press reads it again. */
export function FailedDay({ error, onRetry }: { error: string; onRetry: () => void }) {
  const styles = useThemedStyles(sheet);
  return (
    <Press label={error} onPress={onRetry} style={styles.block}>
      <Icon name="cycle" size={22} />
      <AppText aria-live="polite" style={styles.text}>
        {error}
      </AppText>
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: {
      minHeight: 72,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
    text: { ...readingTypography.body, flex: 1, color: colors.home.ink },
  });
