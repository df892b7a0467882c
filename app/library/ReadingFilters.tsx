import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { HScroll } from '@/core/HScroll';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';

type Props<Id extends string> = {
  options: readonly { id: Id; label: string }[];
  /** Without one, the chips only suggest something. */
  selected?: Id;
  onSelect: (id: Id) => void;
};

export function ReadingFilters<Id extends string>({ options, selected, onSelect }: Props<Id>) {
  const styles = useThemedStyles(sheet);
  return (
    <HScroll gap={spacing.sm}>
      {options.map(({ id, label }) => {
        const chosen = id === selected;
        return (
          <Pressable
            key={id}
            role="button"
            aria-label={label}
            aria-selected={chosen}
            onPress={() => onSelect(id)}
            style={({ pressed }) => [
              styles.chip,
              chosen && styles.chosen,
              pressed && styles.pressed,
            ]}
          >
            <AppText style={[styles.label, chosen && styles.chosenLabel]}>{label}</AppText>
          </Pressable>
        );
      })}
    </HScroll>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    chip: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.pill,
      backgroundColor: colors.home.surface,
    },
    chosen: { borderColor: colors.home.ink, backgroundColor: colors.home.ink },
    pressed: { opacity: 0.7 },
    label: { ...readingTypography.caption, color: colors.home.ink },
    chosenLabel: { color: colors.home.background },
  });
