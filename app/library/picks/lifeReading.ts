import type { CycleSnapshot } from 'domain/api/cycle';
import { outlookOn } from 'domain/cycle/nextPeriod';
import type { DateKey } from 'domain/dateKeys';
import { meanings } from 'domain/life/meanings';
import { type LifeReading, noForecast, plain } from 'domain/life/reading';
import type { Life } from 'domain/life/stage';

/** What her stage of life asks of her reading, and the day on which she reads. */
export function lifeReading(
  life: Life | undefined,
  snapshot: CycleSnapshot | undefined,
  today: DateKey,
): LifeReading {
  const reading = life ? meanings[life.stage].reading : plain;
  if (!snapshot || reading !== plain) return reading;
  if (snapshot.prediction.forecastStatus === 'suspended') return noForecast;
  // Nobody worries about a late period while the next one is still far.
  const isFar = outlookOn(snapshot, today)?.kind === 'ahead';
  return isFar ? { ...plain, unfit: ['missed-period'] } : plain;
}

/** The stories or articles that fit her stage of life. */
export const fittingLife = <Item extends { topics?: string[] }>(
  items: Item[],
  { unfit }: LifeReading,
): Item[] => items.filter(({ topics }) => !topics?.some((topic) => unfit.includes(topic)));
