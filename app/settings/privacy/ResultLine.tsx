import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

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
