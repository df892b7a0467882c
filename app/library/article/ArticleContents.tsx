/*
 * Draws a box that folds out into the article's headings, each a row to press. It only reports the
 * title that was pressed; scrolling there is up to the caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, readingTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';
import { FoldLine } from '@/core/widgets/FoldLine';
import { Press } from '@/core/widgets/Press';

/**
 * `onGoTo` gets the heading's text and not its index, so the caller has to find the place by that
 * text.
 */
type Props = { titles: string[]; onGoTo: (title: string) => void };

/** The article's headings, to jump to. */
export function ArticleContents({ titles, onGoTo }: Props) {
  const styles = useThemedStyles(sheet);
  // Starts folded, so a long list doesn't push the article down. Pressing a heading leaves it
  // open.
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.box}>
      <FoldLine icon="contents" title="در این مطلب" open={open} onToggle={() => setOpen(!open)} />
      {open &&
        titles.map((title, index) => (
          <Press
            // biome-ignore lint/suspicious/noArrayIndexKey: two headings may read the same.
            key={index}
            label={`رفتن به ${title}`}
            onPress={() => onGoTo(title)}
            style={styles.row}
          >
            <AppText style={styles.title}>{title}</AppText>
          </Press>
        ))}
    </View>
  );
}

/**
 * `flex: 1` gives the title the row's full width, so a long heading wraps inside the box.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    box: {
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
    },
    row: {
      minHeight: 48,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: spacing.md,
    },
    title: { ...readingTypography.body, flex: 1, color: colors.home.ink },
  });
