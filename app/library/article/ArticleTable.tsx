/*
 * Draws a table as a bordered box of rows, with the header as the first row of the same list, so
 * that header and body share one layout. The position in that list alone decides on the bold
 * weight, the header's colour and the missing last border.
 */
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { radius, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

type Props = { header: string[]; rows: string[][] };

export function ArticleTable({ header, rows }: Props) {
  const styles = useThemedStyles(sheet);
  // With two body rows the joined list has the indexes 0, 1 and 2. The last index therefore equals
  // `rows.length`, not one less.
  return (
    <View role="none" style={styles.table}>
      {[header, ...rows].map((cells, row) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows of a text never move.
          key={row}
          style={[styles.row, row === 0 && styles.header, row === rows.length && styles.last]}
        >
          {cells.map((cell, column) => (
            <AppText
              // biome-ignore lint/suspicious/noArrayIndexKey: nor do its cells.
              key={column}
              weight={row === 0 ? 'bold' : 'regular'}
              // Three columns leave a long word no more room on a small phone.
              maxFontSizeMultiplier={1.3}
              style={styles.cell}
            >
              {cell}
            </AppText>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * Each row draws its own lower line, and the last leaves it out because the box has a border there
 * already. `overflow: 'hidden'` cuts the header's background to the rounded corners.
 */
const sheet = (colors: Palette) =>
  StyleSheet.create({
    table: {
      overflow: 'hidden',
      borderWidth: 1,
      borderColor: colors.home.line,
      borderRadius: radius.md,
    },
    row: {
      flexDirection: 'row-reverse',
      borderBottomWidth: 1,
      borderBottomColor: colors.home.line,
    },
    header: { backgroundColor: colors.home.accentSoft },
    last: { borderBottomWidth: 0 },
    cell: {
      flex: 1,
      padding: spacing.sm,
      fontSize: 14,
      lineHeight: 22,
      color: colors.home.ink,
    },
  });
