import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { type ResourceState, useReadingResource } from './useReadingResource';

/** Like `useReadingResource`, and loads again whenever the screen comes back into view. */
export function useFocusedResource<Data>(loader: () => Promise<Data>): ResourceState<Data> {
  const resource = useReadingResource(loader);
  const retry = useRef<() => void>(undefined);
  // Before `retry` is known: the first time in view, the first load is running already.
  useFocusEffect(useCallback(() => retry.current?.(), []));
  useEffect(() => {
    retry.current = resource.retry;
  });
  return resource;
}
