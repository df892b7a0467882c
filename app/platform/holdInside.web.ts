import type { View } from 'react-native';
import { focusInside } from './focusInside';

/** For a see-through screen: moves the focus into it, and holds it there until the screen goes. */
export function holdInside(view: View | null): () => void {
  const giveBack = focusInside(view);
  let screen = view as unknown as Element | null;
  while (screen && !screen.previousElementSibling) screen = screen.parentElement;
  const beneath = screen?.previousElementSibling;
  beneath?.toggleAttribute('inert', true);
  return () => {
    beneath?.toggleAttribute('inert', false);
    giveBack();
  };
}
