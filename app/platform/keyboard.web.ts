import { useSyncExternalStore } from 'react';

export function dismissKeyboard() {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

const subscribe = (changed: () => void) => {
  window.visualViewport?.addEventListener('resize', changed);
  return () => window.visualViewport?.removeEventListener('resize', changed);
};
const covered = () =>
  Math.max(
    0,
    Math.round(window.innerHeight - (window.visualViewport?.height ?? window.innerHeight)),
  );

/** The height that a phone browser's keyboard covers, 0 while it is hidden. */
export const useKeyboardInset = (): number => useSyncExternalStore(subscribe, covered);
