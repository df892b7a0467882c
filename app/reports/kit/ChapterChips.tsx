/*
 * Renders a scrolling row of chips, one for each chapter, and holds no state of its own: the
 * parent passes the active id in and learns of a press through onSelect.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { HScroll } from '@/core/widgets/HScroll';
import { Chip } from '@/core/widgets/inputs/Chip';

type Props = {
  /**
   * The id is also the React key, so it must be unique in the list.
   */
  chapters: readonly { id: string; label: string }[];
  /**
   * An id that matches no chapter leaves every chip unchosen.
   */
  active: string;
  onSelect: (id: string) => void;
};

/** Shows which chapter is in view, and leads to the others. */
export const ChapterChips = ({ chapters, active, onSelect }: Props) => (
  <View style={styles.chips}>
    <HScroll gap={spacing.sm}>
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
    </HScroll>
  </View>
);

const styles = StyleSheet.create({
  chips: { paddingHorizontal: spacing.xl, paddingVertical: spacing.sm },
});
