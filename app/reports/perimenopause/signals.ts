import { perimenopauseSignals } from 'domain/labels';
import type { Palette } from '@/core/design/palettes';
import { signals } from '@/diary/perimenopauseSignals';

/** The four signs that the report follows, in its order. */
export const signalsOf = ({ log }: Palette) =>
  signals.map(({ tint, key, ...signal }) => ({
    ...signal,
    labels: perimenopauseSignals[key],
    strong: log[tint].icon,
    soft: log[tint].chip,
  }));

export type Signal = ReturnType<typeof signalsOf>[number];
