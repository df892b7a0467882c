import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type TwotoneIcon } from '@/core/widgets/icons';

type Props = { icon: TwotoneIcon; size: number; caption?: string; title: string; text: string };

export function HomeHero({ icon, size, caption, title, text }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.hero}>
      <Icon name={icon} variant="twotone" size={size} color={colors.home.accent} />
      {caption && <AppText style={styles.caption}>{caption}</AppText>}
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.text}>{text}</AppText>
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    hero: {
      alignItems: 'center',
      gap: spacing.sm,
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
      padding: spacing.xxl,
      borderRadius: radius.xl,
      backgroundColor: home.lilacSoft,
    },
    caption: { ...readingTypography.caption, textAlign: 'center', color: home.muted },
    title: { ...readingTypography.hero, textAlign: 'center', color: home.ink },
    text: { ...readingTypography.body, textAlign: 'center', color: home.ink },
  });
