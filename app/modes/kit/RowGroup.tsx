import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { radius, spacing } from '@/core/design/tokens';
import { Card } from '@/core/widgets/Card';

/** Holds rows that share one frame; their own rules keep them apart. */
export function RowGroup({ children }: { children: ReactNode }) {
  return <Card style={styles.group}>{children}</Card>;
}

const styles = StyleSheet.create({
  group: { gap: 0, paddingVertical: 0, paddingHorizontal: spacing.lg, borderRadius: radius.md },
});
