/*
 * Draws a row of small dots at the bottom of a day, one for each symptom passed in. The colour
 * follows the symptom's `index`, not its position in the row, so a symptom keeps its colour on
 * days when others are absent.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/core/design/theme';
import type { SymptomMatch } from '@/cycle/calendar/filters/calendarFilters';

/** The colours of the chosen symptoms, by their place among them. */
export function useSymptomColors(): string[] {
  const { home } = useTheme().colors;
  // Indexes 0 to 2 have a colour; a fourth symptom would need another entry here.
  return [home.accent, home.sageInk, home.lilacInk];
}

type Props = { symptoms: SymptomMatch[]; small?: boolean };

export function SymptomDots({ symptoms, small }: Props) {
  const colors = useSymptomColors();
  return (
    <View style={[styles.row, small && styles.small]}>
      {symptoms.map(({ label, index }) => (
        <View
          key={label}
          testID="calendar-symptom-mark"
          style={[styles.dot, { backgroundColor: colors[index] }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', bottom: 3, flexDirection: 'row-reverse', gap: 4 },
  small: { bottom: 0, gap: 2 },
  dot: { width: 4, height: 4, borderRadius: 2 },
});
