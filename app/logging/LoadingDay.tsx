import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

type Props = { label: string; error: string | undefined; onRetry: () => void };

/** Stands in for a day that is being read, or that a press reads again. */
export function LoadingDay({ label, error, onRetry }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  if (!error)
    return <ActivityIndicator aria-label={label} color={colors.home.accent} style={styles.block} />;
  return (
    <Pressable role="button" aria-label={error} onPress={onRetry} style={styles.block}>
      <AppText aria-live="polite" style={styles.failure}>
        {error}
      </AppText>
    </Pressable>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { minHeight: 96, justifyContent: 'center', paddingHorizontal: spacing.xl },
    failure: { ...readingTypography.body, textAlign: 'center', color: colors.home.ink },
  });
