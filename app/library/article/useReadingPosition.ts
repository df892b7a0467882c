import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** How far she has scrolled, in whole percent. Only finishing an article makes it 100. */
export function useReadingPosition() {
  const [percent, setPercent] = useState(0);
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const height = contentSize.height - layoutMeasurement.height;
    const reached = height > 0 ? Math.round((contentOffset.y / height) * 100) : 99;
    setPercent(Math.min(99, Math.max(0, reached)));
  }
  return { percent, onScroll };
}
