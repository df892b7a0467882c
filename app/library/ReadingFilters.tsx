import { Chip } from '@/core/Chip';
import { HScroll } from '@/core/HScroll';
import { spacing } from '@/core/tokens';

type Props<Id extends string> = {
  options: readonly { id: Id; label: string }[];
  /** Without one, the chips only suggest something. */
  selected?: Id;
  onSelect: (id: Id) => void;
};

export const ReadingFilters = <Id extends string>({ options, selected, onSelect }: Props<Id>) => (
  <HScroll gap={spacing.sm}>
    {options.map(({ id, label }) => (
      <Chip
        key={id}
        inverted
        label={label}
        chosen={selected && id === selected}
        onPress={() => onSelect(id)}
      />
    ))}
  </HScroll>
);
