import { StyleSheet, View } from 'react-native';

type Props = {
  /** A colour for each day, the first at the right; none leaves its place empty. */
  cells: (string | undefined)[];
  size?: number;
};

/** A row of small squares, one a day. Whoever draws it says in words what they show. */
export function DayCells({ cells, size = 14 }: Props) {
  return (
    <View style={styles.row}>
      {cells.map((color, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place in the row.
          key={index}
          style={[styles.cell, { height: size, backgroundColor: color }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row-reverse', gap: 2 },
  cell: { flex: 1, borderRadius: 3 },
});
