import type { View } from 'react-native';
import { focusInside } from './focusInside.web';

/** Keeps the Tab key within a view while what lies around it can still be touched. */
export function holdFocus(view: View | null): () => void {
  const element = view as unknown as HTMLElement | null;
  const giveBack = focusInside(view);
  const comeBack = ({ key }: KeyboardEvent) => {
    if (key === 'Tab' && !element?.contains(document.activeElement)) element?.focus();
  };
  document.addEventListener('keyup', comeBack);
  return () => {
    document.removeEventListener('keyup', comeBack);
    giveBack();
  };
}
