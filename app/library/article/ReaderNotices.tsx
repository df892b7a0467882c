/*
 * Shows the one current notice of the reader, looked up by its key. It keeps no state: the caller
 * sets and clears the notice, and gets a call back if she asks to save the history again.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { JournalButton } from '@/core/widgets/buttons/JournalButton';

const texts = {
  historyUnsaved: 'سابقه مطالعه ذخیره نشد. اتصال را بررسی کن.',
  signInToFinish: 'برای نگه‌داشتن پیشرفت مطالعه وارد حسابت شو.',
  finishFailed: 'پایان مطالعه ذخیره نشد. دوباره تلاش کن.',
  shareFailed: 'هم‌رسانی انجام نشد. دوباره امتحان کن.',
};

/**
 * Derived from the texts, so a new notice needs only a new entry above, and a key without a text
 * does not compile.
 */
export type ReaderNotice = keyof typeof texts;

type Props = { notice: ReaderNotice | undefined; onReportAgain: () => void };

/** Stands below the article, in sight wherever she is in it. */
export function ReaderNotices({ notice, onReportAgain }: Props) {
  const styles = useThemedStyles(sheet);
  // The live region stays mounted even without a notice. Screen readers announce what changes
  // inside a region they already know, and may miss one that appears together with its text.
  return (
    <View aria-live="polite">
      {notice && (
        <View style={styles.notice}>
          <AppText style={styles.text}>{texts[notice]}</AppText>
          {notice === 'historyUnsaved' && (
            <JournalButton secondary label="ذخیره دوباره سابقه" onPress={onReportAgain} />
          )}
        </View>
      )}
    </View>
  );
}

const sheet = (colors: Palette) =>
  StyleSheet.create({
    notice: {
      gap: spacing.sm,
      paddingVertical: spacing.md,
      paddingHorizontal: spacing.xl,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.home.line,
      backgroundColor: colors.home.accentSoft,
    },
    text: { ...readingTypography.caption, color: colors.home.ink },
  });
