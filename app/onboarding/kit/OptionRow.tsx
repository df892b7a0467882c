/*
 * Draws one answer as a row that can be pressed, with its label, a ChoiceMark and, once selected,
 * a description below. The parent holds the choice; the row follows selected and reports presses.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Choice } from '@/core/widgets/inputs/Choice';
import { ChoiceMark } from './ChoiceMark';

type Props = {
  label: string;
  /** What the answer means, told once it is chosen. */
  description?: string;
  selected?: boolean;
  onPress: () => void;
};

export function OptionRow({ label, description, selected = false, onPress }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // One value decides both the spoken label and the visible text, so the description is heard
  // exactly when it is seen. It is rendered through a ternary because React Native accepts no bare
  // string outside a text element.
  const explained = selected && description;
  return (
    <Choice
      role="button"
      label={explained ? `${label}. ${description}` : label}
      chosen={selected}
      onPress={onPress}
      style={styles.row}
      chosenStyle={styles.selected}
    >
      <View style={styles.top}>
        <AppText style={[styles.label, selected && styles.selectedText]}>{label}</AppText>
        <ChoiceMark chosen={selected} color={colors.home.accentInk} waiting={styles.waiting} />
      </View>
      {explained ? <AppText style={styles.description}>{description}</AppText> : null}
    </Choice>
  );
}

/**
 * A selected row is filled with the accent, so label, check and description all need accentInk to
 * stay readable on it. The height is only a minimum: a description makes the row grow and pushes
 * down what follows.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 64,
      justifyContent: 'center',
      paddingVertical: spacing.md,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.lg,
      backgroundColor: colors.home.surface,
    },
    selected: { borderColor: colors.home.accent, backgroundColor: colors.home.accent },
    top: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
    label: { ...readingTypography.body, flex: 1, color: colors.home.ink },
    waiting: { borderWidth: 1, borderColor: colors.home.muted },
    selectedText: { color: colors.home.accentInk },
    description: { ...readingTypography.caption, opacity: 0.85, color: colors.home.accentInk },
  });
