import { useFocusEffect } from 'expo-router';
import { useCallback, useLayoutEffect, useRef } from 'react';
import { onBackPress } from './backPress';

/**
 * Lets a screen answer hardware back while it has focus; `false` leaves it to who was asked before.
 * The handler is held in a ref so that a redraw never moves it above a sheet opened later.
 */
export function useHardwareBack(handler: () => unknown) {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  useFocusEffect(useCallback(() => onBackPress(() => latest.current() !== false), []));
}
