import type { View } from 'react-native';

/** Moves the keyboard's focus into a view, and back to where it was when the view goes. */
export function focusInside(view: View | null): () => void {
  const element = view as unknown as HTMLElement | null;
  const before = document.activeElement;
  if (element && !element.contains(before)) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  }
  return () => {
    // The screens below come back into reach one redraw later.
    setTimeout(() => {
      const now = document.activeElement;
      if (before instanceof HTMLElement && (now === document.body || element?.contains(now)))
        before.focus({ preventScroll: true });
    });
  };
}
