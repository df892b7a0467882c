import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography } from '@/core/tokens';

export type Result = { text: string; failed?: boolean };

/** How the last try ended. */
export function ResultLine({ result }: { result: Result | undefined }) {
  const styles = useThemedStyles(sheet);
  if (!result) return null;
  const { text, failed } = result;
  return (
    <AppText
      role={failed ? 'alert' : undefined}
      aria-live="polite"
      style={[styles.text, failed && styles.failed]}
    >
      {text}
    </AppText>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    text: { ...readingTypography.body, textAlign: 'center', color: colors.home.muted },
    failed: { color: colors.danger },
  });
