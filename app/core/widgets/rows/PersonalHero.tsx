/*
 * Draws a bordered card that opens a page: a top line with the eyebrow and a framed icon, then the
 * title and a description. It holds no state and answers no press. Texts and icon take the reading
 * colours meant for the cover, since the card's background is the cover colour and not the
 * ordinary surface.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon, type TwotoneIcon } from '@/core/widgets/icons';

/**
 * The variant is fixed to two-tone below, so the type admits just the icons drawn that way.
 */
type Props = { eyebrow: string; title: string; description: string; icon: TwotoneIcon };

/** Introduces a personal page: whose area it is and what can be done there. */
export function PersonalHero({ eyebrow, title, description, icon }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // The eyebrow takes the free width of the top line, which pushes the emblem to the left edge.
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <AppText weight="medium" style={styles.eyebrow}>
          {eyebrow}
        </AppText>
        <View style={styles.emblem}>
          <Icon name={icon} variant="twotone" size={26} color={colors.reading.onCover} />
        </View>
      </View>
      <AppText weight="bold" role="heading" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.description}>{description}</AppText>
    </View>
  );
}

/**
 * Inside its border of 1 the emblem is 46 wide, so the 26 icon has 10 free on either side.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      marginTop: spacing.md,
      marginHorizontal: spacing.xl,
      padding: spacing.xl,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.xl,
      backgroundColor: colors.reading.cover,
    },
    top: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
    eyebrow: { ...readingTypography.caption, flex: 1, color: colors.reading.mutedOnCover },
    emblem: {
      width: 48,
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.reading.mutedOnCover,
      borderRadius: radius.md,
    },
    title: { ...readingTypography.title, marginTop: spacing.lg, color: colors.reading.onCover },
    description: {
      ...readingTypography.body,
      marginTop: spacing.sm,
      color: colors.reading.mutedOnCover,
    },
  });
