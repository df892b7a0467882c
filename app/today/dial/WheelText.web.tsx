import { useState } from 'react';
import { Text } from 'react-native';
import { useAnimatedReaction } from '@/platform/motion';
import type { WheelTextProps } from './wheelTextProps';

/** A browser has one thread: the text is drawn again when the day under the knob changes. */
export function WheelText({ index, values, style, fallback = '', lines = 1 }: WheelTextProps) {
  const [at, setAt] = useState(() => index.get());
  useAnimatedReaction(
    () => index.get(),
    (next) => setAt(next),
  );
  return (
    <Text aria-hidden numberOfLines={lines} style={style}>
      {(at >= 0 && values[at]) || fallback}
    </Text>
  );
}
