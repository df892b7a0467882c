/*
 * Works out how many days the mood chart holds and which stretches are shaded behind it. Bands
 * count from 0 and include both ends, so they fit the chart's positions.
 */
import type { CyclePrediction } from 'domain/api/cycle';
import { daysBetween } from 'domain/dateKeys';
import type { Palette } from '@/core/design/palettes';
import type { Band } from '../charts/LineChart';
import type { CycleStats } from '../figures/cycles';

/** Days that the chart holds: the longest cycle, within reason. */
export const chartDays = (stats: CycleStats | undefined): number =>
  Math.min(40, Math.max(28, stats?.maxLength ?? 0));

type LabelledBand = Band & { label: string };

/** Behind the moods: period, fertile days and the days before the next period. */
export function cycleBands(
  stats: CycleStats | undefined,
  currentPeriodDays: number,
  prediction: CyclePrediction | undefined,
  { home }: Palette,
): LabelledBand[] {
  const bands: LabelledBand[] = [];
  // An average of 5 days covers positions 0 to 4.
  const period = stats?.period?.average ?? currentPeriodDays;
  if (period > 0) bands.push({ label: 'پریود', from: 0, to: period - 1, color: home.accentSoft });

  const { anchorStart: anchor, fertileWindow: fertile } = prediction ?? {};
  // The window is counted in days from the start of the running cycle, so it needs that start too.
  if (anchor && fertile)
    bands.push({
      label: 'باروری (تخمینی)',
      from: daysBetween(anchor, fertile.start),
      to: daysBetween(anchor, fertile.end),
      color: home.sageSoft,
    });

  const end = stats?.averageLength;
  // The last three days: an average of 28 gives 25 to 27. An average beyond the end of the chart
  // gets no band.
  if (end !== undefined && end <= chartDays(stats))
    bands.push({ label: 'پیش از پریود', from: end - 3, to: end - 1, color: home.lilacSoft });
  return bands;
}
