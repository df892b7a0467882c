import type { Palette } from '@/core/palettes';
import type { DayLook } from './dayLook';

/** By the kind of a day: its circle and its number, in the month as in the year. */
export function dayMarks({ ink, brand, brandDark, onBrand, tealDeep }: Palette) {
  const dotted = (borderColor: string) =>
    ({ borderWidth: 1.5, borderStyle: 'dotted', borderColor }) as const;
  const estimated = { circle: dotted(brand), number: { color: brandDark } };
  return {
    plain: { circle: {}, number: { color: ink } },
    fertile: { circle: {}, number: { color: tealDeep } },
    ovulation: { circle: dotted(tealDeep), number: { color: tealDeep } },
    period: { circle: { backgroundColor: brand }, number: { color: onBrand } },
    estimatedPeriod: estimated,
    periodGap: estimated,
  } satisfies Record<DayLook['kind'], object>;
}
