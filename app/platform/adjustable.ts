import type { ViewProps } from 'react-native';

export type Adjustable = {
  next: { label: string; run: () => void };
  previous: { label: string; run: () => void };
};

/** A control that the screen reader moves in steps. */
export const adjustableProps = ({ next, previous }: Adjustable): ViewProps => ({
  accessibilityRole: 'adjustable',
  // Or it would say how far it was moved, and not to what.
  accessibilityLiveRegion: 'polite',
  accessibilityActions: [
    { name: 'increment', label: next.label },
    { name: 'decrement', label: previous.label },
  ],
  onAccessibilityAction: ({ nativeEvent }) =>
    nativeEvent.actionName === 'increment' ? next.run() : previous.run(),
});
