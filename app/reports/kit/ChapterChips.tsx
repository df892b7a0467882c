import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, radius, spacing } from '@/core/tokens';

type Props = {
  chapters: readonly { id: string; label: string }[];
  active: string;
  onSelect: (id: string) => void;
};

/** Shows which chapter is in view, and leads to the others. */
export function ChapterChips({ chapters, active, onSelect }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.chips}>
      {chapters.map(({ id, label }) => (
        <Pressable
          key={id}
          role="button"
          aria-label={`رفتن به ${label}`}
          aria-selected={id === active}
          hitSlop={4}
          onPress={() => onSelect(id)}
          style={({ pressed }) => [
            styles.chip,
            id === active && styles.active,
            pressed && styles.pressed,
          ]}
        >
          <AppText
            weight="medium"
            numberOfLines={1}
            style={[styles.label, id === active && styles.activeLabel]}
          >
            {label}
          </AppText>
        </Pressable>
      ))}
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    chips: {
      flexDirection: 'row-reverse',
      flexWrap: 'wrap',
      gap: spacing.sm,
      paddingHorizontal: spacing.xl,
      paddingVertical: spacing.sm,
    },
    chip: {
      minHeight: 36,
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.pill,
    },
    active: { borderColor: home.ink, backgroundColor: home.ink },
    pressed: { opacity: 0.72 },
    label: { ...homeTypography.caption, color: home.ink },
    activeLabel: { color: home.background },
  });
