/*
 * Draws a goal as a wide card: a picture, the name above its subtitle, and a ChoiceMark at the
 * end. The card keeps no state. Whether it is selected comes from the parent and a press only
 * calls onPress, so holding to a single goal is up to the parent.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { type FilledIcon, Icon } from '@/core/widgets/icons';
import { Choice } from '@/core/widgets/inputs/Choice';
import { ChoiceMark } from './ChoiceMark';

type Props = {
  /**
   * Joined with the subtitle into one name for the whole card, so changing either text changes
   * what is read out.
   */
  label: string;
  subtitle: string;
  icon: FilledIcon;
  /**
   * Fills the square behind the icon, while accent colours the icon itself. The border and the
   * check of a selected card take the theme's accent instead, whatever the goal.
   */
  tint: string;
  accent: string;
  selected: boolean;
  onPress: () => void;
};

/** One of several goals, of which she follows one. */
export function GoalCard({ label, subtitle, icon, tint, accent, selected, onPress }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <Choice
      label={`${label}. ${subtitle}`}
      chosen={selected}
      onPress={onPress}
      style={styles.card}
      chosenStyle={styles.selected}
    >
      <View style={[styles.picture, { backgroundColor: tint }]}>
        <Icon name={icon} variant="filled" size={30} color={accent} />
      </View>
      <View style={styles.texts}>
        <AppText weight="bold" style={styles.label}>
          {label}
        </AppText>
        <AppText style={styles.subtitle}>{subtitle}</AppText>
      </View>
      <ChoiceMark chosen={selected} color={colors.home.accent} waiting={styles.waiting} />
    </Choice>
  );
}

/**
 * The border is 2 wide in both states and selecting changes colours only, so the cards below don't
 * move when she chooses.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    card: {
      minHeight: 78,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.md,
      borderWidth: 2,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
    selected: { borderColor: colors.home.accent, backgroundColor: colors.home.accentSoft },
    picture: {
      width: 54,
      height: 54,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
    },
    texts: { flex: 1 },
    waiting: { borderWidth: 1.5, borderColor: colors.home.control },
    label: { ...readingTypography.body, color: colors.home.ink },
    subtitle: { ...readingTypography.caption, color: colors.home.muted },
  });
