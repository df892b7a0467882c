import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '../AppText';
import { Choice } from './Choice';

type Props = {
  label: string;
  /** What the screen reader says. */
  spoken?: string;
  /** Missing where there is nothing to choose, only to press. */
  chosen?: boolean;
  onPress: () => void;
  disabled?: boolean;
  /** One of a radio group. */
  radio?: boolean;
  /** Chosen, it is drawn in the page's own colours turned round. */
  inverted?: boolean;
  low?: boolean;
};

/** One of several to choose from. */
export function Chip({
  label,
  spoken = label,
  chosen,
  onPress,
  disabled,
  radio,
  inverted,
  low,
}: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <Choice
      role={radio ? 'radio' : 'button'}
      label={spoken}
      chosen={chosen}
      disabled={disabled}
      hitSlop={low ? 4 : 0}
      onPress={onPress}
      style={[styles.chip, low && styles.low]}
      offStyle={styles.off}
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
      maxWidth: '100%',
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderWidth: 1,
      borderColor: home.line,
      // Half of its height while it has one line; a longer text does not lose its corners.
      borderRadius: 22,
      backgroundColor: home.surface,
    },
    low: { minHeight: 36 },
    chosen: { borderColor: reading.selected, backgroundColor: reading.selected },
    off: { opacity: 0.45 },
    inverted: { borderColor: home.ink, backgroundColor: home.ink },
    label: { ...readingTypography.caption, color: home.ink },
    chosenLabel: { color: reading.onSelected },
    invertedLabel: { color: home.background },
  });
