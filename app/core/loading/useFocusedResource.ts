import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';
import { type Holding, type ResourceState, useReadingResource } from './useReadingResource';

/** Like `useReadingResource`, and loads again whenever the screen comes back into view. */
export function useFocusedResource<Data>(
  loader: () => Promise<Data>,
  held?: Holding<Data>,
): ResourceState<Data> {
  const resource = useReadingResource(loader, held);
  const { retry } = resource;
  const seen = useRef(false);
  useFocusEffect(
    useCallback(() => {
      // The first time in view, the first load is running already.
      if (seen.current) retry();
      seen.current = true;
    }, [retry]),
  );
  return resource;
}
