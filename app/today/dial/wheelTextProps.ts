import type { StyleProp, TextStyle } from 'react-native';
import type { SharedValue } from '@/platform/motion';

export type WheelTextProps = {
  /** Below 0 the fallback is shown. */
  index: SharedValue<number>;
  values: string[];
  style: StyleProp<TextStyle>;
  fallback?: string;
  lines?: number;
  /** How far the system may enlarge the text. */
  maxScale?: number;
};
