import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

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
