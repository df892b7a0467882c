import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Press } from '@/core/widgets/Press';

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
