import type { View } from 'react-native';

/** The system moves the screen reader's focus into a modal view by itself. */
export function focusInside(_view: View | null): () => void {
  return () => {};
}
