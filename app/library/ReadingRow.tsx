/*
 * Draws one article of a list as a cover, a title and a line on its kind, with a bookmark button
 * at the end. Pressing the article opens it, while the bookmark's state and its toggle come from
 * `useReadingBookmark`. The button stands beside the pressable area, not within it, so that saving
 * doesn't open the article.
 */
import type { ReadingEntry } from 'domain/api/content';
import { toUiDigits } from 'domain/digits';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { openReading } from '@/core/navigation/openReading';
import { AppText } from '@/core/widgets/AppText';
import { ReadingIconButton } from '@/core/widgets/buttons/ReadingIconButton';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';
import { ReadingCover } from './ReadingCover';
import { useReadingBookmark } from './useReadingBookmark';

/**
 * Picks the icon and caption for an unread entry. `as const` keeps the icon names literal, as
 * `Icon` accepts only known names.
 */
function kindOf({ format, readingMinutes }: ReadingEntry) {
  // Comes first, so a video's reading minutes are never shown.
  if (format === 'video') return { icon: 'video', text: 'ویدیو · پیش‌نمایش' } as const;
  // Five minutes reads as a five-minute read; zero or missing minutes give just the word for an
  // article.
  const text = readingMinutes ? `${toUiDigits(readingMinutes)} دقیقه مطالعه` : 'مقاله';
  return { icon: 'article', text } as const;
}

/**
 * `completed` replaces the icon and caption of the kind with a check mark and the word for read;
 * `children` go under the row but above its dividing line.
 */
type Props = { item: ReadingEntry; completed?: boolean; children?: ReactNode };

/** One article in a list, with its bookmark; what else there is to say about it stands below. */
export function ReadingRow({ item, completed = false, children }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  // `busy` disables the bookmark button, so the toggle can't be pressed again meanwhile.
  const { saved, busy, toggle } = useReadingBookmark(item);
  const { icon, text } = kindOf(item);
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Press onPress={() => openReading(item)} style={styles.article}>
          <ReadingCover item={item} size="card" style={styles.cover} />
          <View style={styles.texts}>
            <AppText weight="medium" style={styles.title}>
              {item.title}
            </AppText>
            <View style={styles.kind}>
              {completed ? (
                <Icon name="check" size={13} color={colors.home.sageInk} />
              ) : (
                <Icon name={icon} size={13} color={colors.home.muted} />
              )}
              <AppText style={styles.caption}>{completed ? 'خوانده‌شده' : text}</AppText>
            </View>
          </View>
        </Press>
        <ReadingIconButton
          icon="bookmark"
          label={`${saved ? 'حذف از ذخیره‌ها' : 'ذخیره'}: ${item.title}`}
          selected={saved}
          disabled={busy}
          onPress={toggle}
        />
      </View>
      {children}
    </View>
  );
}

/**
 * The article's least height of 84 is the cover's 72 plus 6 of padding above and below.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: {
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.home.line,
    },
    row: { flexDirection: 'row-reverse', alignItems: 'center' },
    article: {
      flex: 1,
      minHeight: 84,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: 6,
    },
    cover: { width: 68, height: 72, borderRadius: radius.sm },
    texts: { flex: 1 },
    title: { ...readingTypography.card, color: colors.home.ink },
    kind: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
    caption: { ...readingTypography.caption, color: colors.home.muted },
  });
