import { toUiDigits } from 'domain/digits';
import { StyleSheet, View } from 'react-native';
import type { Palette } from '@/core/design/palettes';
import { useThemedStyles } from '@/core/design/theme';
import { homeTypography, spacing } from '@/core/design/tokens';
import { AppText } from '@/core/widgets/AppText';

export const SIGNAL_LABEL_WIDTH = 48;

/** First and last day of a stretch, counted from 0. */
export type Columns = { from: number; to: number };

/** `shown` cells are those that hold what the row is about; none leaves an empty place. */
export type SignalCell = { color: string; text?: string; shown?: boolean } | undefined;

type Props = { label: string; cells: SignalCell[]; thin?: boolean };

/** One kind of sign over the days of a cycle. */
export function SignalRow({ label, cells, thin = false }: Props) {
  const styles = useThemedStyles(sheet);
  const count = cells.filter((cell) => cell?.shown).length;
  return (
    <View
      accessible
      role="img"
      aria-label={toUiDigits(`${label}: ${count} روز`)}
      style={styles.row}
    >
      <AppText numberOfLines={1} adjustsFontSizeToFit style={styles.label}>
        {label}
      </AppText>
      <View style={styles.cells}>
        {cells.map((cell, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its day of the cycle.
            key={index}
            style={[styles.cell, thin && styles.thin, { backgroundColor: cell?.color }]}
          >
            {cell?.text && (
              <AppText weight="bold" maxFontSizeMultiplier={1} style={styles.text}>
                {cell.text}
              </AppText>
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

const sheet = ({ home }: Palette) =>
  StyleSheet.create({
    row: { minHeight: 22, flexDirection: 'row-reverse', alignItems: 'center', gap: spacing.sm },
    label: { ...homeTypography.tiny, width: SIGNAL_LABEL_WIDTH, color: home.muted },
    cells: { flex: 1, flexDirection: 'row-reverse', alignItems: 'center', gap: 1 },
    cell: {
      height: 20,
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 3,
    },
    thin: { height: 6 },
    text: { fontSize: 11, lineHeight: 16, textAlign: 'center', color: home.ink },
  });
