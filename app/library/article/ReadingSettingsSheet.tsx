import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/core/AppText';
import type { Palette } from '@/core/palettes';
import { Sheet } from '@/core/Sheet';
import { useThemedStyles } from '@/core/theme';
import { radius, readingTypography, spacing } from '@/core/tokens';
import { ReadingButton } from '../ReadingButton';
import { readerTextStyle, useReadingPreferences, useReadingTextSize } from './readingPreferences';

const options = [
  { id: 'small', label: 'کوچک' },
  { id: 'normal', label: 'معمول' },
  { id: 'large', label: 'بزرگ' },
] as const;

export const ReadingSettingsSheet = ({ onClose }: { onClose: () => void }) => (
  <Sheet
    title="تنظیمات مطالعه"
    closeLabel="بستن تنظیمات مطالعه"
    onClose={onClose}
    footer={<ReadingButton label="تمام" onPress={onClose} />}
  >
    <ReadingSizeOptions />
  </Sheet>
);

function ReadingSizeOptions() {
  const styles = useThemedStyles(sheet);
  const size = useReadingTextSize();
  return (
    <>
      <AppText style={styles.label}>اندازه متن مقاله</AppText>
      <View role="radiogroup" aria-label="اندازه متن مقاله" style={styles.options}>
        {options.map(({ id, label }) => {
          const chosen = id === size;
          return (
            <Pressable
              key={id}
              role="radio"
              aria-label={`متن ${label}`}
              aria-checked={chosen}
              onPress={() => useReadingPreferences.getState().setSize(id)}
              style={({ pressed }) => [
                styles.option,
                chosen && styles.chosen,
                pressed && styles.pressed,
              ]}
            >
              <AppText weight="semibold" style={[styles.name, chosen && styles.chosenName]}>
                {label}
              </AppText>
            </Pressable>
          );
        })}
      </View>
      <AppText style={[styles.sample, readerTextStyle(size)]}>
        متن مقاله‌ها با این اندازه نمایش داده می‌شود.
      </AppText>
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    label: { ...readingTypography.body, color: colors.home.muted },
    options: {
      flexDirection: 'row-reverse',
      gap: spacing.xs,
      marginVertical: spacing.md,
      padding: spacing.xs,
      borderRadius: radius.md,
      backgroundColor: colors.home.background,
    },
    option: {
      flex: 1,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
    },
    chosen: { backgroundColor: colors.reading.selected },
    pressed: { opacity: 0.7 },
    name: { ...readingTypography.body, textAlign: 'center', color: colors.home.ink },
    chosenName: { color: colors.reading.onSelected },
    // As high as its largest size takes, so that the sheet does not jump.
    sample: { minHeight: 84, color: colors.home.ink },
  });
