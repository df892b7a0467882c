/*
 * Shows a card with an icon, a title and its detail, a wrapping set of section chips and a button.
 * Only the button responds to a press; the card around it is a plain view. Layout and text styles
 * shared with other report parts come from reportStyles, the rest from the sheet below.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { homeTypography, radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { BaseButton } from '@/core/widgets/buttons/BaseButton';
import { Icon } from '@/core/widgets/icons';
import { reportStyles } from './reportStyles';

/**
 * Each section is both the chip's text and its React key, so the names must differ from one
 * another.
 */
type Props = { title: string; detail: string; sections: string[]; onPress: () => void };

/** Leads to the report that she can take to her doctor. */
export function DoctorCard({ title, detail, sections, onPress }: Props) {
  // The icon and the button take their ink as props, not through a style, so the palette is needed
  // here besides the two sheets.
  const { colors } = useTheme();
  const report = useThemedStyles(reportStyles);
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.card}>
      <View style={report.row}>
        <View style={styles.tile}>
          <Icon name="legal" size={22} color={colors.home.accentInk} />
        </View>
        <View style={report.free}>
          <AppText weight="bold" style={report.body}>
            {title}
          </AppText>
          <AppText style={report.muted}>{detail}</AppText>
        </View>
      </View>
      <View style={styles.chips}>
        {sections.map((section) => (
          <AppText key={section} style={styles.chip}>
            {section}
          </AppText>
        ))}
      </View>
      <BaseButton
        label="آماده کردن گزارش"
        spoken={`${title}، آماده کردن گزارش`}
        weight="bold"
        onPress={onPress}
        ink={colors.home.background}
        style={styles.button}
        labelStyle={homeTypography.body}
      />
    </View>
  );
}

/**
 * The button is filled with home.ink and its label drawn in home.background, so the two colours
 * have to be changed as a pair to stay readable. The chip needs overflow hidden because iOS does
 * not otherwise clip a text's background to its rounded corners.
 */
const sheet = ({ home, reportHero }: Palette) =>
  StyleSheet.create({
    card: {
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: radius.xl,
      backgroundColor: reportHero.doctor,
    },
    tile: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
      backgroundColor: home.peach,
    },
    chips: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.xs },
    chip: {
      ...homeTypography.tiny,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderRadius: radius.pill,
      overflow: 'hidden',
      backgroundColor: home.surface,
      color: home.ink,
    },
    button: {
      minHeight: 52,
      borderRadius: radius.pill,
      backgroundColor: home.ink,
    },
  });
