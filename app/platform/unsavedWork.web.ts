import { useFocusEffect, usePathname } from 'expo-router';
import { useCallback } from 'react';
import { pressBack } from './backPress.web';
import { useDialogs } from './dialogs';
import { useUnsavedForm } from './unsavedForms';

export { holdsUnsavedWork } from './unsavedForms';

/** The screen in view while it answers "back" itself, and whether it holds work that is not saved. */
let answering: { address: string; unsaved: boolean } | undefined;

/**
 * Keeps the browser's own buttons from leaving a screen that has its own answer to them. Has to be
 * called before the router listens to them.
 */
export function guardUnsavedWork() {
  let returning = false;
  window.addEventListener('popstate', (event) => {
    // The app's own way back to that screen ends at its address, and drops nothing.
    const arrived = !returning && window.location.pathname === answering?.address;
    if (!answering || arrived) {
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
    if (answering?.unsaved) event.preventDefault();
  });
}

/** A question goes with the screen that asked it. What she is only told stays until she has read it. */
function endQuestions() {
  for (const { buttons, answer } of useDialogs.getState().queue)
    if (buttons.length > 1) answer(undefined);
}

/** While something lies over the screen, "back" closes that. */
export const useOverlay = (open: boolean) => useAnswer(open, false);
export const useUnsavedWork = (unsaved: boolean) => useAnswer(unsaved, true);

function useAnswer(here: boolean, unsaved: boolean) {
  const address = usePathname();
  useUnsavedForm(here && unsaved);
  useFocusEffect(
    useCallback(() => {
      answering = here ? { address, unsaved } : undefined;
      return () => {
        answering = undefined;
      };
    }, [here, address, unsaved]),
  );
}
