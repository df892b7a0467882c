/*
 * Renders a wrapping row of chips, one per cycle start, and reports which was pressed; the choice
 * itself is held by the parent.
 */
import type { DateKey } from 'domain/dateKeys';
import { formatPastDate } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { Chip } from '@/core/widgets/inputs/Chip';

type Props = {
  /**
   * Dates must not repeat, since each is the key of its chip.
   */
  starts: DateKey[];
  shown: DateKey;
  today: DateKey;
  /**
   * Receives the position in `starts`, not the date, so the parent must read it against the same
   * list.
   */
  onSelect: (index: number) => void;
};

/** Chooses one of the newest cycles by its first day. */
export const CycleChips = ({ starts, shown, today, onSelect }: Props) => (
  <View style={styles.chips}>
    {starts.map((start, index) => (
      <Chip
        key={start}
        label={formatPastDate(start, today)}
        spoken={`چرخهٔ شروع‌شده در ${formatPastDate(start, today)}`}
        chosen={start === shown}
        onPress={() => onSelect(index)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
});
