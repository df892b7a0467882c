/*
 * Draws a centred column of an icon in a badge, a heading and a short text. It keeps no state: the
 * words and icon come from the caller, the colours from the current theme.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type IconName } from '@/core/widgets/icons';

type Props = { icon: IconName; title: string; text: string };

/** How the pages of help and support begin. */
export function HelpHero({ icon, title, text }: Props) {
  // The icon takes its colour as a prop, so the theme is read here as well as through the sheet.
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.hero}>
      <View style={styles.badge}>
        <Icon name={icon} size={30} color={colors.home.lilacInk} />
      </View>
      <AppText role="heading" weight="bold" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.text}>{text}</AppText>
    </View>
  );
}

/**
 * The badge measures 64 each way around an icon of 30, which leaves 17 on every side. Colour and
 * alignment follow the spread typography so that they win over it.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    hero: { alignItems: 'center', gap: spacing.sm, padding: spacing.xl },
    badge: {
      width: 64,
      height: 64,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.pill,
      backgroundColor: home.lilacSoft,
    },
    title: { ...readingTypography.hero, textAlign: 'center', color: home.ink },
    text: { ...readingTypography.body, textAlign: 'center', color: home.muted },
  });
