import { useFocusEffect, usePathname } from 'expo-router';
import { useCallback } from 'react';
import { pressBack } from './backPress.web';
import { useDialogs } from './dialogs';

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
    if (!unsavedAt || arrived) {
      endQuestions();
      return;
    }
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

/** A question goes with the screen that asked it. What she is only told stays until she has read it. */
function endQuestions() {
  for (const { buttons, answer } of useDialogs.getState().queue)
    if (buttons.length > 1) answer(undefined);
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
