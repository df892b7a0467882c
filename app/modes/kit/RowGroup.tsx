import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { radius, spacing } from '@/core/tokens';
import { ModeCard } from './ModeCard';

/** Holds rows that share one frame; their own rules keep them apart. */
export function RowGroup({ children }: { children: ReactNode }) {
  return <ModeCard style={styles.group}>{children}</ModeCard>;
}

const styles = StyleSheet.create({
  group: { gap: 0, paddingVertical: 0, paddingHorizontal: spacing.lg, borderRadius: radius.md },
});
