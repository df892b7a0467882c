/*
 * Turns React Native's app state into a boolean that can be read at once, listened to, or followed
 * by a component.
 */
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

export const isForeground = () => AppState.currentState === 'active';

export function onForegroundChange(changed: (active: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => changed(state === 'active'));
  return () => subscription.remove();
}

/**
 * The snapshot is a plain boolean, so a change between two states that aren't active redraws
 * nothing.
 */
export const useForeground = (): boolean => useSyncExternalStore(onForegroundChange, isForeground);
