import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

/**
 * Gives what leads her on from this screen once something has been answered: at once, or when she
 * comes back from where she went meanwhile. A screen that she has left for good leads nowhere.
 */
export function useMoveOn() {
  const [move, setMove] = useState<() => void>();
  useFocusEffect(
    useCallback(() => {
      if (!move) return;
      setMove(undefined);
      move();
    }, [move]),
  );
  return (next: () => void) => setMove(() => next);
}
