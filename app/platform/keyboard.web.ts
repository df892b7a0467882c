import { useSyncExternalStore } from 'react';

/** Only a text field brings up a keyboard: a button that was pressed keeps the focus. */
export function dismissKeyboard() {
  const focused = document.activeElement;
  if (focused?.matches('input, textarea')) (focused as HTMLElement).blur();
}

const subscribe = (changed: () => void) => {
  window.visualViewport?.addEventListener('resize', changed);
  return () => window.visualViewport?.removeEventListener('resize', changed);
};
const covered = () => {
  const { innerHeight, visualViewport } = window;
  // Zoomed in, she sees less of the page, but no keyboard hides the rest.
  const seen = visualViewport ? visualViewport.height * visualViewport.scale : innerHeight;
  return Math.max(0, Math.round(innerHeight - seen));
};

/** The height that a phone browser's keyboard covers, 0 while it is hidden. */
export const useKeyboardInset = (): number => useSyncExternalStore(subscribe, covered);
