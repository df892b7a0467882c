import { StyleSheet, View } from 'react-native';
import { Chip } from '@/core/Chip';
import { spacing } from '@/core/tokens';

type Props = {
  chapters: readonly { id: string; label: string }[];
  active: string;
  onSelect: (id: string) => void;
};

/** Shows which chapter is in view, and leads to the others. */
export const ChapterChips = ({ chapters, active, onSelect }: Props) => (
  <View style={styles.chips}>
    {chapters.map(({ id, label }) => (
      <Chip
        key={id}
        inverted
        low
        label={label}
        spoken={`رفتن به ${label}`}
        chosen={id === active}
        onPress={() => onSelect(id)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  chips: {
    flexDirection: 'row-reverse',
    flexWrap: 'wrap',
    gap: spacing.sm,
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.sm,
  },
});
