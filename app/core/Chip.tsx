import { StyleSheet } from 'react-native';
import { AppText } from './AppText';
import { Choice } from './Choice';
import type { Palette } from './palettes';
import { useThemedStyles } from './theme';
import { radius, readingTypography, spacing } from './tokens';

type Props = {
  label: string;
  /** What the screen reader says. */
  spoken?: string;
  /** Missing where there is nothing to choose, only to press. */
  chosen?: boolean;
  onPress: () => void;
  /** One of a radio group. */
  radio?: boolean;
  /** Chosen, it is drawn in the page's own colours turned round. */
  inverted?: boolean;
  low?: boolean;
};

/** One of several to choose from. */
export function Chip({ label, spoken = label, chosen, onPress, radio, inverted, low }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Choice
      role={radio ? 'radio' : 'button'}
      label={spoken}
      chosen={chosen}
      hitSlop={low ? 4 : 0}
      onPress={onPress}
      style={[styles.chip, low && styles.low]}
      chosenStyle={inverted ? styles.inverted : styles.chosen}
    >
      <AppText
        numberOfLines={low ? 1 : undefined}
        weight={chosen ? 'semibold' : 'regular'}
        style={[styles.label, chosen && (inverted ? styles.invertedLabel : styles.chosenLabel)]}
      >
        {label}
      </AppText>
    </Choice>
  );
}

const sheet = ({ home, reading }: Palette) =>
  StyleSheet.create({
    chip: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.pill,
      backgroundColor: home.surface,
    },
    low: { minHeight: 36, paddingHorizontal: spacing.md },
    chosen: { borderColor: reading.selected, backgroundColor: reading.selected },
    inverted: { borderColor: home.ink, backgroundColor: home.ink },
    label: { ...readingTypography.caption, color: home.ink },
    chosenLabel: { color: reading.onSelected },
    invertedLabel: { color: home.background },
  });
