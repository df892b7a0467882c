/*
 * Draws the top of an article: category, title, reading time and summary. It can be shown before
 * the entry is there, with a general category and the given title, and fills in when the entry
 * comes.
 */
import type { ReadingEntry } from 'domain/api/content';
import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';

type Props = {
  entry: ReadingEntry | null | undefined;
  /** Stands there until the article has come. */
  title: string;
};

/**
 * Zero minutes hide the time line. The choice is written out with `null` because `0 && …` would
 * yield the number 0, which React Native can't draw outside a text element.
 */
export function ArticleHead({ entry, title }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  return (
    <View style={styles.head}>
      <AppText weight="medium" style={styles.category}>
        {entry?.category ?? 'کتابخانه کلوا'}
      </AppText>
      <AppText role="heading" weight="bold" style={styles.title}>
        {entry?.title ?? title}
      </AppText>
      {entry?.readingMinutes ? (
        <View style={styles.time}>
          <Icon name="clock" size={15} color={colors.home.muted} />
          <AppText style={styles.caption}>
            {`${toUiDigits(entry.readingMinutes)} دقیقه مطالعه · آموزش کلوا`}
          </AppText>
        </View>
      ) : null}
      {entry?.summary ? <AppText style={styles.summary}>{entry.summary}</AppText> : null}
    </View>
  );
}

/**
 * The summary's background belongs to the text element itself, and `overflow: 'hidden'` clips it
 * to the rounded corners.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    head: { marginTop: spacing.xl },
    category: { ...readingTypography.caption, color: colors.home.lilacInk },
    title: { ...readingTypography.hero, marginTop: spacing.xs, color: colors.home.ink },
    time: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
      marginTop: spacing.sm,
    },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    summary: {
      ...readingTypography.body,
      marginTop: spacing.lg,
      padding: spacing.lg,
      overflow: 'hidden',
      borderRadius: radius.md,
      color: colors.home.ink,
      backgroundColor: colors.home.lilacSoft,
    },
  });
