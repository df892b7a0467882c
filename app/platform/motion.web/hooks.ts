/*
 * Ties shared values to a component's life. Each value is made once and kept in state, while
 * effects watch the functions that read it and begin anew when those functions change. What
 * `watch` returns serves as the effect's cleanup.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { cancelAnimation, makeMutable, type SharedValue, watch } from './sharedValue';

export function useSharedValue<T>(initial: T): SharedValue<T> {
  const [value] = useState(() => makeMutable(initial));
  // A motion still under way ends with the component.
  useEffect(() => () => cancelAnimation(value), [value]);
  return value;
}

export function useDerivedValue<T>(read: () => T): SharedValue<T> {
  const [value] = useState(() => makeMutable(read()));
  useLayoutEffect(() => watch(read, value.set), [read, value]);
  return value;
}

export function useAnimatedReaction<T>(
  read: () => T,
  react: (result: T, previous: T | null) => void,
) {
  // Kept in a ref, so that it outlasts a new watch after `read` or `react` changed; null only
  // before the first result.
  const previous = useRef<T>(null);
  useEffect(
    () =>
      watch(read, (result) => {
        // Told first, then remembered: the other way round both arguments would be the same.
        react(result, previous.current);
        previous.current = result;
      }),
    [read, react],
  );
}

export const useAnimatedRef = <T>() => useRef<T>(null);

export const useAnimatedScrollHandler =
  (handle: (event: NativeScrollEvent) => void) =>
  ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    handle(nativeEvent);

type Work<Given extends unknown[]> = (...given: Given) => void;
/** There is one thread only, for the app as for the display. */
export const scheduleOnRN = <Given extends unknown[]>(work: Work<Given>, ...given: Given) =>
  work(...given);
/**
 * The work is done before the call returns, so the lines after it already see its effect.
 */
export const scheduleOnUI = scheduleOnRN;
