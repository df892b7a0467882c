/*
 * Draws one lesson of a path as a pressable row with a badge, title, summary and length. The row
 * decides nothing about progress: its parent says whether the lesson is read or next and what a
 * press does. Being read changes the badge, the last caption and the spoken label, so it is not
 * conveyed by colour alone.
 */
import type { ReadingEntry } from 'domain/api/content';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useTheme, useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

type Props = {
  lesson: ReadingEntry;
  /**
   * Counted from 1 by the path page, and shown with at least two digits: 3 becomes 03, while 12
   * stays 12.
   */
  number: number;
  read: boolean;
  /**
   * Shown only through the colours of the badge; the spoken label does not mention it.
   */
  isNext: boolean;
  onOpen: () => void;
};

export function LessonRow({ lesson, number, read, isNext, onOpen }: Props) {
  const { colors } = useTheme();
  const styles = useThemedStyles(sheet);
  const { title, summary, readingMinutes } = lesson;
  // A missing length and a length of 0 both fall back to the general words, so the row never
  // claims 0 minutes.
  const length = readingMinutes ? `${readingMinutes} دقیقه` : 'مقاله آموزشی';
  return (
    <Press
      label={`درس ${number}: ${title}${read ? '، خوانده‌شده' : ''}`}
      onPress={onOpen}
      style={styles.row}
    >
      <View style={[styles.badge, read && styles.readBadge, isNext && styles.nextBadge]}>
        {read ? (
          <Icon name="check" size={16} color={colors.home.sageInk} />
        ) : (
          <AppText weight="bold" style={[styles.number, isNext && styles.nextNumber]}>
            {String(number).padStart(2, '0')}
          </AppText>
        )}
      </View>
      <View style={styles.texts}>
        <AppText weight="semibold" style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.caption}>{summary}</AppText>
        <AppText style={styles.caption}>{read ? `${length} · خوانده‌شده` : length}</AppText>
      </View>
    </Press>
  );
}

/**
 * The badge takes its styles in the order base, read, next, and later ones win. A lesson that is
 * both read and next would therefore have the accent colours, yet still show the check mark in
 * place of its number.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    row: {
      minHeight: 76,
      flexDirection: 'row-reverse',
      gap: spacing.md,
      paddingVertical: spacing.md,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.home.line,
    },
    badge: {
      width: 36,
      height: 36,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.pill,
    },
    readBadge: { borderColor: colors.home.sageSoft, backgroundColor: colors.home.sageSoft },
    nextBadge: { borderColor: colors.home.accent, backgroundColor: colors.home.accent },
    number: { ...readingTypography.caption, color: colors.home.ink },
    nextNumber: { color: colors.home.accentInk },
    texts: { flex: 1 },
    title: { ...readingTypography.body, color: colors.home.ink },
    caption: { ...readingTypography.caption, color: colors.home.muted },
  });
