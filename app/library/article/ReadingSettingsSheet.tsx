/*
 * Lets her choose the size of the article text in a sheet. The choice goes straight into the
 * shared preferences, from which the sample here and the article behind take their style, so both
 * change at once. There is no step that confirms it: the button in the footer only closes the
 * sheet.
 */
import { StyleSheet } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { ReadingButton } from '@/core/widgets/buttons/ReadingButton';
import { SegmentedChoice } from '@/core/widgets/inputs/SegmentedChoice';
import { Sheet } from '@/core/widgets/sheets/Sheet';
import { readerTextStyle, useReadingPreferences, useReadingTextSize } from './readingPreferences';

/**
 * The ids must be the sizes that the preferences know. `as const` keeps them as literal types, so
 * that a wrong one can be found by the type check.
 */
const options = [
  { id: 'small', label: 'کوچک', spoken: 'متن کوچک' },
  { id: 'normal', label: 'معمول', spoken: 'متن معمول' },
  { id: 'large', label: 'بزرگ', spoken: 'متن بزرگ' },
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
  // Subscribes to the size, so the marked choice and the sample follow each change.
  const size = useReadingTextSize();
  // The setter is taken from the store without subscribing to it, which is enough because the
  // store never replaces that function.
  return (
    <>
      <AppText style={styles.label}>اندازه متن مقاله</AppText>
      <SegmentedChoice
        title="اندازه متن مقاله"
        choices={options}
        value={size}
        onChange={useReadingPreferences.getState().setSize}
      />
      <AppText style={[styles.sample, readerTextStyle(size)]}>
        متن مقاله‌ها با این اندازه نمایش داده می‌شود.
      </AppText>
    </>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    label: { ...readingTypography.body, color: colors.home.muted },
    // As high as its largest size takes, so that the sheet does not jump.
    sample: { minHeight: 84, color: colors.home.ink },
  });
