import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';

type Props = { title: string; disabled?: boolean; onPress: () => void };

/** A way that stands back behind the main one. */
export function QuietLink({ title, disabled, onPress }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Press disabled={disabled} onPress={onPress} style={styles.link}>
      <AppText style={styles.linkTitle}>{title}</AppText>
    </Press>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.md },
    linkTitle: { ...readingTypography.caption, textAlign: 'center', color: colors.home.muted },
  });
