/*
 * Turns one id into a pressable line: the id picks the wording from the link table and is also the
 * article that opens. Its type limits callers to ids in that table, so a label is there for each
 * of them.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { Icon } from '@/core/icons';
import { Press } from '@/core/Press';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { readingTypography, spacing } from '@/core/tokens';
import { openHelpArticle } from './openHelp';
import { type ScreenLink, screenLinks } from './screenLinks';

/** A quiet line at the end of a screen that leads to the help article about it. */
export function ScreenHelpLink({ helpId }: { helpId: ScreenLink }) {
  const { colors } = useTheme();
  const label = screenLinks[helpId];
  const styles = useThemedStyles(sheet);
  return (
    <Press label={label} onPress={() => openHelpArticle(helpId)} style={styles.link}>
      <Icon name="help" size={18} color={colors.home.muted} />
      <AppText style={styles.label}>{label}</AppText>
    </Press>
  );
}

/**
 * A minimum height of 44 keeps a small line easy to press. The label may shrink, so long wording
 * wraps beside the icon instead of pushing past the edge.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    link: {
      minHeight: 44,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      marginVertical: spacing.md,
      paddingHorizontal: spacing.xl,
    },
    label: { ...readingTypography.caption, flexShrink: 1, color: colors.home.muted },
  });
