/*
 * Keeps the bookmark and the finish button together in a bar. The bookmark has its own state from
 * a hook, while finishing is left to the caller, who passes in the saving, read and lesson state
 * that decides on the button's label and whether it can be pressed.
 */
import type { ReadingEntry } from 'domain/api/content';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { spacing } from '@/core/design/tokens';
import { ReadingButton } from '@/core/widgets/buttons/ReadingButton';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { useReadingBookmark } from '../useReadingBookmark';
import type { Lesson } from './useLesson';

/** Until then, a tap is the second one on what ended the lesson before. */
const DOUBLE_TAP_MS = 600;

type Props = {
  entry: ReadingEntry;
  saving: boolean;
  read: boolean;
  lesson: Lesson | undefined;
  /** Where finishing leads to is not known yet. */
  waiting: boolean;
  onFinish: () => void;
};

/**
 * The order matters: saving hides the other labels, and a lesson comes before `read`, so a lesson
 * read earlier still says where the button leads.
 */
function labelOf({ saving, read, lesson }: Props): string {
  if (saving) return 'در حال ذخیره';
  if (lesson) return lesson.next ? 'خواندم؛ درس بعد' : 'خواندم؛ پایان مسیر';
  return read ? 'خوانده‌شده' : 'پایان مطالعه';
}

export function FinishBar(props: Props) {
  const { entry, saving, read, lesson, waiting, onFinish } = props;
  const styles = useThemedStyles(sheet);
  const { saved, busy, toggle } = useReadingBookmark(entry);
  // Outside a path the button works at once. The initial value counts only at mounting: a lesson
  // that loads later does not set it back, and `waiting` holds the button during that time.
  const [arrived, setArrived] = useState(!lesson);
  useEffect(() => {
    const timer = setTimeout(() => setArrived(true), DOUBLE_TAP_MS);
    // Stops the timer if the bar goes away within the 600 ms.
    return () => clearTimeout(timer);
  }, []);
  // An article already read has nothing left to finish, so its button is disabled. A lesson
  // already read keeps it, since it also leads on to the next one.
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
          label={labelOf(props)}
          disabled={!arrived || saving || waiting || (read && !lesson)}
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
