import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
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
