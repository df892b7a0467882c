import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/core/Chip';
import { spacing } from '@/core/tokens';

type Props = { starts: DateKey[]; shown: DateKey; onSelect: (index: number) => void };

/** Chooses one of the newest cycles by its first day. */
export const CycleChips = ({ starts, shown, onSelect }: Props) => (
  <View style={styles.chips}>
    {starts.map((start, index) => (
      <Chip
        key={start}
        label={formatDateKey(start)}
        spoken={`چرخهٔ شروع‌شده در ${formatDateKey(start)}`}
        chosen={start === shown}
        onPress={() => onSelect(index)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
});
