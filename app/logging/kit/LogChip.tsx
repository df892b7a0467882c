/*
 * Draws one label as a checkbox chip, with its icon in a coloured bubble and a check mark while it
 * is selected. The selection belongs to the parent: a press only calls back, and the chip changes
 * when it is drawn again with another value.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { type FilledIcon, Icon } from '@/core/widgets/icons';
import { Choice } from '@/core/widgets/inputs/Choice';

/** Tells a chip's category at a glance. */
export type LogTint = keyof Palette['log'];

type Props = {
  label: string;
  icon: FilledIcon;
  tint: LogTint;
  selected: boolean;
  onPress: () => void;
};

/** The mark's room is there from the start: a press must not push other chips away. */
const CHECK = 17;

export function LogChip({ label, icon, tint, selected, onPress }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // The tint picks a pair of colours from the palette, one for the bubble and one for the icon on
  // it; selecting the chip changes neither.
  const { bubble, icon: iconColor } = colors.log[tint];
  return (
    <Choice
      role="checkbox"
      label={label}
      chosen={selected}
      hitSlop={{ top: 6, bottom: 6, left: 2, right: 2 }}
      onPress={onPress}
      style={styles.chip}
      chosenStyle={styles.selected}
    >
      <View style={[styles.bubble, { backgroundColor: bubble }]}>
        <Icon name={icon} variant="filled" size={17} color={iconColor} />
      </View>
      <AppText style={styles.label}>{label}</AppText>
      {selected && (
        <View style={styles.check}>
          <Icon name="check" variant="filled" size={CHECK} />
        </View>
      )}
    </Choice>
  );
}

/**
 * The left padding holds the 17 of the mark on top of the usual space, and the mark is placed
 * absolutely within it, so it takes no part in the row. Selecting changes colours only, as the
 * border is 1 wide either way. The full-width limit and the shrinking label let a long text wrap
 * inside the chip.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    chip: {
      minHeight: 46,
      maxWidth: '100%',
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      paddingRight: spacing.sm,
      paddingLeft: spacing.sm + CHECK,
      paddingVertical: spacing.xs,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
      backgroundColor: colors.home.surface,
    },
    selected: { borderColor: colors.home.accent, backgroundColor: colors.home.accentSoft },
    bubble: {
      width: 26,
      height: 26,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
    },
    check: { position: 'absolute', left: 5 },
    label: { ...readingTypography.body, flexShrink: 1, color: colors.home.ink },
  });
