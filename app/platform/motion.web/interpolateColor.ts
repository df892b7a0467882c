/*
 * Blends colours one channel at a time, clamped so that a value outside the inputs keeps the
 * colour at that end.
 */
import { processColor } from 'react-native';
import { Extrapolation, interpolate } from './curves';

export function interpolateColor(value: number, inputs: number[], colors: string[]) {
  const tones = colors.map((color) => processColor(color) as number);
  // Alpha sits in the top byte and comes first: 0x80FF0000 gives 128, 255, 0 and 0.
  const [alpha = 0, ...parts] = [24, 16, 8, 0].map((shift) => {
    const channel = tones.map((tone) => (tone >>> shift) & 255);
    return interpolate(value, inputs, channel, Extrapolation.CLAMP);
  });
  return `rgba(${parts.join(', ')}, ${alpha / 255})`;
}
