import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useTheme, useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { chosenState } from '@/platform/chosenState';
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
  const explained = selected && description;
  return (
    <Pressable
      role="button"
      aria-label={explained ? `${label}. ${description}` : label}
      {...chosenState(selected)}
      onPress={onPress}
      style={({ pressed }) => [styles.row, selected && styles.selected, pressed && styles.pressed]}
    >
      <View style={styles.top}>
        <AppText style={[styles.label, selected && styles.selectedText]}>{label}</AppText>
        <ChoiceMark chosen={selected} color={colors.home.accentInk} waiting={styles.waiting} />
      </View>
      {explained ? <AppText style={styles.description}>{description}</AppText> : null}
    </Pressable>
  );
}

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
    pressed: { opacity: 0.7 },
    top: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.md },
    label: { ...readingTypography.body, flex: 1, color: colors.home.ink },
    waiting: { borderWidth: 1, borderColor: colors.home.muted },
    selectedText: { color: colors.home.accentInk },
    description: { ...readingTypography.caption, opacity: 0.85, color: colors.home.accentInk },
  });
