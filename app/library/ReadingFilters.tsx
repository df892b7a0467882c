/*
 * Lays out a scrolling line of chips, one for each option, and tells the caller which was pressed.
 * The choice itself lives with the caller; only the measured places of the chips are kept here,
 * for `HScroll` to know where the chosen one is.
 */
import { useState } from 'react';
import { type LayoutRectangle, View } from 'react-native';
import { spacing } from '@/core/design/tokens';
import { HScroll } from '@/core/widgets/HScroll';
import { Chip } from '@/core/widgets/inputs/Chip';

type Props<Id extends string> = {
  options: readonly { id: Id; label: string }[];
  /** Without one, the chips only suggest something. */
  selected?: Id;
  onSelect: (id: Id) => void;
};

export function ReadingFilters<Id extends string>({ options, selected, onSelect }: Props<Id>) {
  // Fills as chips report their layout. The updater form keeps reports that arrive together from
  // overwriting one another; until its chip is measured, a selected id has no place.
  const [places, setPlaces] = useState<Partial<Record<Id, LayoutRectangle>>>({});
  return (
    <HScroll gap={spacing.sm} chosen={selected && places[selected]}>
      {options.map(({ id, label }) => (
        <View
          key={id}
          onLayout={({ nativeEvent: { layout } }) =>
            setPlaces((known) => ({ ...known, [id]: layout }))
          }
        >
          <Chip
            inverted
            label={label}
            chosen={selected && id === selected}
            onPress={() => onSelect(id)}
          />
        </View>
      ))}
    </HScroll>
  );
}
