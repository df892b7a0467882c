/*
 * Draws a row of equally wide choices as a radio group and reports a press by its id. The
 * selection lives with the caller: `value` decides which one is marked, and `onChange` asks for
 * another. `soft` swaps the colours of the mark and drops the margin below the row.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '../AppText';
import { Choice } from './Choice';

/**
 * `Id` is inferred from the caller's own ids, so `onChange` gives back that narrow type and not
 * just any string.
 */
type Props<Id extends string> = {
  /** What is chosen here, for the screen reader. */
  title: string;
  choices: readonly { id: Id; label: string; spoken?: string }[];
  /**
   * If it matches none of the choices, none is marked.
   */
  value: Id;
  /**
   * Also called when the choice already taken is pressed again, with the same id.
   */
  onChange: (id: Id) => void;
  /** Marks the choice in sage, as the companion's pages do. */
  soft?: boolean;
};

/** A few short choices side by side, one of them taken. */
export function SegmentedChoice<Id extends string>({
  title,
  choices,
  value,
  onChange,
  soft = false,
}: Props<Id>) {
  const styles = useThemedStyles(sheet);
  return (
    <View role="radiogroup" aria-label={title} style={[styles.choices, soft && styles.last]}>
      {choices.map(({ id, label, spoken = label }) => {
        // Worked out once per choice, since both the filling and the label colour depend on it. A
        // `soft` choice changes its filling and keeps the ordinary ink.
        const chosen = id === value;
        return (
          <Choice
            key={id}
            label={spoken}
            chosen={chosen}
            onPress={() => onChange(id)}
            style={styles.choice}
            chosenStyle={soft ? styles.soft : styles.chosen}
          >
            <AppText
              weight="semibold"
              style={[styles.label, chosen && !soft && styles.chosenLabel]}
            >
              {label}
            </AppText>
          </Choice>
        );
      })}
    </View>
  );
}

/**
 * `flex: 1` on each `choice` shares the width evenly, whatever the length of its label.
 * `chosenLabel` belongs with the filling of `chosen`, so the two have to change together.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    choices: {
      flexDirection: 'row-reverse',
      gap: spacing.xs,
      marginVertical: spacing.md,
      padding: spacing.xs,
      borderRadius: radius.md,
      backgroundColor: colors.home.background,
    },
    // The companion's cards keep their own distance below.
    last: { marginBottom: 0 },
    choice: {
      flex: 1,
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
    },
    chosen: { backgroundColor: colors.reading.selected },
    soft: { backgroundColor: colors.home.sageSoft },
    label: { ...readingTypography.body, textAlign: 'center', color: colors.home.ink },
    chosenLabel: { color: colors.reading.onSelected },
  });
