import { useFocusEffect, usePathname } from 'expo-router';
import { useCallback } from 'react';
import { pressBack } from './backPress.web';

/** The address of the screen in view while it holds work that is not saved. */
let unsavedAt: string | undefined;

/**
 * Keeps the browser's own buttons from dropping work without a question. Has to be called before
 * the router listens to them.
 */
export function guardUnsavedWork() {
  let returning = false;
  window.addEventListener('popstate', (event) => {
    // The app's own way back to that screen ends at its address, and drops nothing.
    const arrived = !returning && window.location.pathname === unsavedAt;
    if (!unsavedAt || arrived) return;
    event.stopImmediatePropagation();
    // The browser has gone back already: it returns first, and then the screen is asked.
    if (returning) pressBack();
    else window.history.forward();
    returning = !returning;
  });
  window.addEventListener('beforeunload', (event) => {
    if (unsavedAt) event.preventDefault();
  });
}

export function useUnsavedWork(here: boolean) {
  const address = usePathname();
  useFocusEffect(
    useCallback(() => {
      unsavedAt = here ? address : undefined;
      return () => {
        unsavedAt = undefined;
      };
    }, [here, address]),
  );
}
