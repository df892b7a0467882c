import type { DateKey } from 'domain/dateKeys';
import { formatDateKey } from 'domain/jalali';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { homeTypography, radius, spacing } from '@/core/tokens';

type Props = { starts: DateKey[]; shown: DateKey; onSelect: (index: number) => void };

/** Chooses one of the newest cycles by its first day. */
export function CycleChips({ starts, shown, onSelect }: Props) {
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.chips}>
      {starts.map((start, index) => {
        const chosen = start === shown;
        return (
          <Pressable
            key={start}
            role="button"
            aria-label={`چرخهٔ شروع‌شده در ${formatDateKey(start)}`}
            aria-selected={chosen}
            onPress={() => onSelect(index)}
            style={[styles.chip, chosen && styles.chosen]}
          >
            <AppText
              weight={chosen ? 'semibold' : 'regular'}
              style={[styles.label, chosen && styles.chosenLabel]}
            >
              {formatDateKey(start)}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const sheet = ({ home, reading }: Palette) =>
  StyleSheet.create({
    chips: { flexDirection: 'row-reverse', flexWrap: 'wrap', gap: spacing.sm },
    chip: {
      minHeight: 44,
      justifyContent: 'center',
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: home.line,
      borderRadius: radius.pill,
    },
    chosen: { borderColor: reading.selected, backgroundColor: reading.selected },
    label: { ...homeTypography.caption, color: home.ink },
    chosenLabel: { color: reading.onSelected },
  });
