import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The width that a view got, in whole points; 0 until it is known. */
export function useWidth() {
  const [width, setWidth] = useState(0);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    setWidth(Math.round(nativeEvent.layout.width));
  return { width, onLayout };
}
