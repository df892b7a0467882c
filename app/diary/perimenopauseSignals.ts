import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, type DateKey, daysFrom } from 'domain/dateKeys';
import { perimenopauseSignals } from 'domain/labels';
import type { Palette } from '@/core/design/palettes';
import type { IconName } from '@/core/widgets/icons';
import { hasAny } from './dailyEntry';

type Signal = keyof typeof perimenopauseSignals;

/** One day of the window, and which signals she logged on it. */
export type SignalDay = Record<Signal, boolean> & { day: DateKey };

/** In the order in which they are shown; the colours are those of a category of the log. */
export const signals: {
  key: Signal;
  label: string;
  icon: IconName;
  tint: keyof Palette['log'];
}[] = [
  { key: 'heat', label: 'گرگرفتگی', icon: 'hotFlash', tint: 'mood' },
  { key: 'sweat', label: 'عرق شبانه', icon: 'sweat', tint: 'digestion' },
  { key: 'sleep', label: 'بی‌خوابی', icon: 'sleep', tint: 'care' },
  { key: 'mood', label: 'خلق پایین', icon: 'mood', tint: 'symptom' },
];

const WINDOW = 28;

export const hasSignal = (entry: DailyEntry | undefined, signal: Signal): boolean =>
  hasAny(entry, perimenopauseSignals[signal]);

/** The last four weeks, oldest first, whatever day she is looking at. */
export function signalDays(entries: ReadonlyMap<DateKey, DailyEntry>, today: DateKey): SignalDay[] {
  return daysFrom(addDateDays(today, 1 - WINDOW), WINDOW).map((day) => {
    const entry = entries.get(day);
    return {
      day,
      heat: hasSignal(entry, 'heat'),
      sweat: hasSignal(entry, 'sweat'),
      sleep: hasSignal(entry, 'sleep'),
      mood: hasSignal(entry, 'mood'),
    };
  });
}

export const countOf = (days: SignalDay[], signal: Signal): number =>
  days.filter((day) => day[signal]).length;
