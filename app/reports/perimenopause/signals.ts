import { perimenopauseSignals } from 'domain/labels';
import type { IconName } from '@/core/icons';
import type { Palette } from '@/core/palettes';

type SignalKey = keyof typeof perimenopauseSignals;

const signals: { key: SignalKey; label: string; icon: IconName; tint: keyof Palette['log'] }[] = [
  { key: 'heat', label: 'گرگرفتگی', icon: 'hotFlash', tint: 'mood' },
  { key: 'sweat', label: 'عرق شبانه', icon: 'period', tint: 'digestion' },
  { key: 'sleep', label: 'بی‌خوابی', icon: 'sleep', tint: 'care' },
  { key: 'mood', label: 'خلق پایین', icon: 'mood', tint: 'symptom' },
];

/** The four signs that the report follows, in its order. */
export const signalsOf = ({ log }: Palette) =>
  signals.map(({ tint, key, ...signal }) => ({
    ...signal,
    labels: perimenopauseSignals[key],
    strong: log[tint].icon,
    soft: log[tint].chip,
  }));

export type Signal = ReturnType<typeof signalsOf>[number];
