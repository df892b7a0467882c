import type { ReadingEntry } from 'domain/api/content';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/palettes';
import { useThemedStyles } from '@/core/theme';
import { spacing } from '@/core/tokens';
import { ReadingButton } from '../ReadingButton';
import { ReadingIconButton } from '../ReadingIconButton';
import { useReadingBookmark } from '../useReadingBookmark';

type Props = { entry: ReadingEntry; saving: boolean; read: boolean; onFinish: () => void };

export function FinishBar({ entry, saving, read, onFinish }: Props) {
  const styles = useThemedStyles(sheet);
  const { saved, busy, toggle } = useReadingBookmark(entry);
  return (
    <View style={styles.bar}>
      <ReadingIconButton
        icon="bookmark"
        label={saved ? 'حذف از ذخیره‌شده‌ها' : 'ذخیره مقاله'}
        selected={saved}
        disabled={busy}
        onPress={toggle}
      />
      <View style={styles.finish}>
        <ReadingButton
          label={saving ? 'در حال ذخیره' : read ? 'خوانده‌شده' : 'پایان مطالعه'}
          disabled={saving || read}
          onPress={onFinish}
        />
      </View>
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.sm,
      paddingVertical: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.home.line,
    },
    finish: { flex: 1 },
  });
