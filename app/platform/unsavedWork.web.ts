import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { pressBack } from './backPress.web';

/** Whether the screen in view holds work that is not saved. */
let unsaved = false;

/**
 * Keeps the browser's own buttons from dropping work without a question. Has to be called before
 * the router listens to them.
 */
export function guardUnsavedWork() {
  let returning = false;
  window.addEventListener('popstate', (event) => {
    if (!unsaved) return;
    event.stopImmediatePropagation();
    // The browser has gone back already: it returns first, and then the screen is asked.
    if (returning) pressBack();
    else window.history.forward();
    returning = !returning;
  });
  window.addEventListener('beforeunload', (event) => {
    if (unsaved) event.preventDefault();
  });
}

export function useUnsavedWork(here: boolean) {
  useFocusEffect(
    useCallback(() => {
      unsaved = here;
      return () => {
        unsaved = false;
      };
    }, [here]),
  );
}
