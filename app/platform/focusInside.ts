import { AccessibilityInfo, type View } from 'react-native';

// The library's types don't know it.
const screenChanged = 'windowStateChange' as 'focus';

/**
 * Has the screen reader turn to a view that came up over the others. It is no window of its own,
 * so Android would say nothing.
 */
export function focusInside(view: View | null): () => void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, screenChanged);
  return () => {};
}
