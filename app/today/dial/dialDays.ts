import { toUiDigits } from 'domain/digits';
import type { Palette } from '@/core/design/palettes';
import type { RingDay } from '../ringDays';

export type DialGroup = 'period' | 'fertile' | 'pms';

export function dialGroup({ kind, periodEstimate, pms }: RingDay): DialGroup | undefined {
  if (kind === 'period' || periodEstimate) return 'period';
  if (kind === 'fertile' || kind === 'ovulation') return 'fertile';
  return pms ? 'pms' : undefined;
}

/** The colours of a day's bead and of the knob that rests on it. */
function dayColors(day: RingDay, elapsed: boolean, { cycleRing, home }: Palette) {
  const same = (color: string) => ({ bead: color, accent: color });
  if (day.kind === 'period') return same(cycleRing.period);
  if (day.periodEstimate) return same(cycleRing.periodEstimate);
  if (day.kind === 'fertile') return same(cycleRing.fertile);
  if (day.kind === 'ovulation') return { bead: cycleRing.fertile, accent: cycleRing.ovulation };
  if (day.pms === 'recorded') return same(cycleRing.pmsRecorded);
  if (day.pms === 'estimated') return same(cycleRing.pms);
  return { bead: elapsed ? cycleRing.elapsed : cycleRing.track, accent: home.ink };
}

/** All that the dial shows of its days, worked out once so that a drag only picks from lists. */
export function dialDays(days: RingDay[], today: number | undefined, colors: Palette) {
  const painted = days.map((day, index) =>
    dayColors(day, today !== undefined && index + 1 <= today, colors),
  );
  return {
    beads: painted.map(({ bead }) => bead),
    accents: painted.map(({ accent }) => accent),
    groups: days.map(dialGroup),
    ovulation: days.findIndex(({ kind }) => kind === 'ovulation'),
    values: days.map(({ value }) => value),
    dates: days.map(({ date }) => toUiDigits(date)),
    headings: days.map(({ heading }) => heading),
    // The two words stay on one line.
    headlines: days.map(({ headline }) => headline.replace('پریود بعدی', 'پریود\u00a0بعدی')),
    linkLabels: days.map(({ link }) => link?.label ?? ''),
  };
}
