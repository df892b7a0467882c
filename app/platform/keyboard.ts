import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

export const dismissKeyboard = () => Keyboard.dismiss();

/** How far the on-screen keyboard reaches above the system's bottom inset, 0 while it is hidden. */
export function useKeyboardInset(): number {
  const [inset, setInset] = useState(() => Keyboard.metrics()?.height ?? 0);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', (event) =>
      setInset(event.endCoordinates.height),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () => setInset(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return inset;
}
