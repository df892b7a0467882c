/*
 * Folds an article into one line that opens to its summary and a link to the full text. Whether it
 * is open is kept in each answer by itself, so several may stand open at once. The summary and the
 * link are mounted only while it is open, which also keeps them from screen readers when folded.
 */
import type { ReadingEntry } from 'domain/api/content';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { readingTypography, spacing } from '@/core/design/tokens';
import { openReading } from '@/core/navigation/openReading';
import { AppText } from '@/core/widgets/AppText';
import { FoldLine } from '@/core/widgets/FoldLine';
import { Icon } from '@/core/widgets/icons';
import { Press } from '@/core/widgets/Press';

/** An article's title as a question; unfolded, its summary as the answer. */
export function ShortAnswer({ entry }: { entry: ReadingEntry }) {
  const styles = useThemedStyles(sheet);
  // Starts folded, and folds again whenever the component is mounted anew.
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.block}>
      <FoldLine title={entry.title} open={open} onToggle={() => setOpen(!open)} />
      {open && (
        <>
          <AppText style={styles.caption}>خلاصه مقاله</AppText>
          <AppText style={styles.summary}>{entry.summary}</AppText>
          <Press
            label={`خواندن متن و منابع: ${entry.title}`}
            onPress={() => openReading(entry)}
            style={styles.more}
          >
            <AppText weight="semibold" style={styles.moreLabel}>
              متن کامل و منابع
            </AppText>
            <Icon name="forward" size={15} />
          </Press>
        </>
      )}
    </View>
  );
}

/**
 * The thin bottom line belongs to the whole block, so it moves below the summary when the answer
 * unfolds. The link keeps a height of 48 although its caption is small, to be easy to hit.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    block: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.home.line },
    caption: { ...readingTypography.caption, color: colors.home.muted },
    summary: { ...readingTypography.body, color: colors.home.ink },
    more: {
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.xs,
    },
    moreLabel: { ...readingTypography.caption, color: colors.home.ink },
  });
