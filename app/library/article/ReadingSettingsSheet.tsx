import { StyleSheet } from 'react-native';
import { AppText } from '@/core/AppText';
import { ReadingButton } from '@/core/buttons/ReadingButton';
import type { Palette } from '@/core/palettes';
import { SegmentedChoice } from '@/core/SegmentedChoice';
import { Sheet } from '@/core/Sheet';
import { useThemedStyles } from '@/core/theme';
import { readingTypography } from '@/core/tokens';
import { readerTextStyle, useReadingPreferences, useReadingTextSize } from './readingPreferences';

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
  const size = useReadingTextSize();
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
