/*
 * Draws a table that sets the values of several columns side by side, with the first column
 * stressed in bold. Header and body share the same flex widths, so the cells line up without any
 * measuring. Each body row is one accessible element, whose label joins the row's name and its
 * values.
 */
import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

/** A value for every column; an empty one was not recorded. */
export type CompareRow = { label: string; values: string[] };

/**
 * Column names and row labels serve as React keys, so neither may hold duplicates.
 */
export function CompareTable({ columns, rows }: { columns: string[]; rows: CompareRow[] }) {
  const styles = useThemedStyles(sheet);
  return (
    <View>
      <View style={[styles.row, styles.head]}>
        <View style={styles.label} />
        {columns.map((column, index) => (
          <AppText
            key={column}
            weight={index === 0 ? 'bold' : 'regular'}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[styles.cell, styles.small, index === 0 && styles.first]}
          >
            {column}
          </AppText>
        ))}
      </View>
      {rows.map(({ label, values }, rowIndex) => {
        // The columns decide how many cells there are: with three columns and two values the third
        // cell is undefined and shows as not recorded, while surplus values are dropped.
        const cells = columns.map((column, index) => ({ column, value: values[index] }));
        // The || covers both the empty string and undefined. The text "0" is not empty, so it is
        // spoken as it stands.
        const spoken = cells.map(({ value }) => value || 'ثبت نشده').join('، ');
        return (
          <View
            key={label}
            accessible
            role="img"
            aria-label={toUiDigits(`${label}: ${spoken}`)}
            style={[styles.row, styles.body, rowIndex === rows.length - 1 && styles.last]}
          >
            <AppText style={[styles.label, styles.small]}>{label}</AppText>
            {cells.map(({ column, value }, index) => (
              <AppText
                key={column}
                weight={index === 0 ? 'bold' : 'regular'}
                style={[styles.cell, styles.value, !value && styles.missing]}
              >
                {value || 'ثبت نشده'}
              </AppText>
            ))}
          </View>
        );
      })}
    </View>
  );
}

/**
 * The label takes 1.4 shares of the width to 1 for each cell, so with two columns it gets 1.4 of
 * 3.4 parts, gaps aside. In the style array `last` must follow `body`, or the bottom line of the
 * final row would come back.
 */
const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.xs },
    head: { minHeight: 32 },
    body: { minHeight: 48, borderBottomWidth: 1, borderBottomColor: home.line },
    last: { borderBottomWidth: 0 },
    label: { flex: 1.4 },
    cell: { flex: 1, textAlign: 'center' },
    small: { ...homeTypography.tiny, color: home.muted },
    first: { color: home.ink },
    value: { ...homeTypography.caption, color: home.ink },
    missing: { color: home.tick },
  });
