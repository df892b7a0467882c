import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/core/design/tokens';

/** Cards side by side, filling from the right; the two of a row are equally high. */
export const TwoColumns = ({ children }: { children: ReactElement[] }) => (
  <View style={styles.grid}>
    {children.map((card) => (
      <View key={card.key} style={styles.cell}>
        {card}
      </View>
    ))}
  </View>
);

const HALF_GAP = spacing.md / 2;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row-reverse', flexWrap: 'wrap', margin: -HALF_GAP },
  cell: { width: '50%', padding: HALF_GAP },
});
