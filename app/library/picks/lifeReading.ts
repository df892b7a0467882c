import type { CycleSnapshot } from 'domain/api/cycle';
import { isLate, outlookOn } from 'domain/cycle/nextPeriod';
import type { DateKey } from 'domain/dateKeys';
import { spotting } from 'domain/labels';
import { meaningOf } from 'domain/life/meanings';
import { type LifeReading, leftBehind, noForecast, plain } from 'domain/life/reading';
import { bleedingOn } from 'domain/life/recordedBleeding';
import type { Life } from 'domain/life/stage';
import { topicsForAdults } from '@/core/answers/underage';

/** What her life and the day on which she reads ask of all that is chosen for her. */
export type HerReading = LifeReading & {
  /** What she has to do now, before she reads anything. */
  actNow: string | null;
  untimely: string[];
  /** Her period is late, and whoever may be pregnant has to think of a test. */
  isLate: boolean;
  /** What she logs may mean danger: these labels are answered by this article alone. */
  danger?: { labels: string[]; article: string } | null;
  /** Categories of paths that are nothing to come back to. */
  leftBehind: string[];
};

export function lifeReading(
  life: Life | undefined,
  snapshot: CycleSnapshot | undefined,
  today: DateKey,
  isUnderage = false,
): HerReading {
  const forAdults = isUnderage ? topicsForAdults : [];
  // She may have lost a child: until that is known, nothing reminds her of a pregnancy.
  if (!life)
    return {
      ...plain,
      actNow: null,
      untimely: forAdults,
      isLate: false,
      leftBehind: leftBehind.ended,
    };
  const { actNow, reading, bleeding } = meaningOf(life.stage);
  const wantsForecasts = snapshot?.personalization?.forecastEnabled !== false;
  // Nobody worries about a late period while the next one is still far.
  const outlook = snapshot && outlookOn(snapshot, today);
  const isFar = outlook?.kind === 'ahead';
  // In an ordinary stage, too, blood may be that of an earlier time, or of a year without.
  const { article } = bleeding.article || !snapshot ? bleeding : bleedingOn(today, snapshot);
  return {
    ...reading,
    actNow,
    unfit: wantsForecasts ? reading.unfit : [...reading.unfit, ...noForecast.unfit],
    untimely: [...(reading.untimely ?? []), ...(isFar ? ['missed-period'] : []), ...forAdults],
    isLate: isLate(outlook),
    danger: article && { labels: reading.warnings ?? [spotting], article: article.id },
    leftBehind: life.lastPregnancy ? (leftBehind[life.lastPregnancy] ?? leftBehind.ended) : [],
  };
}

/** The stories or articles that fit her stage of life and the day. */
export const fittingLife = <Item extends { topics?: string[] }>(
  items: Item[],
  { unfit, untimely }: HerReading,
): Item[] =>
  items.filter(({ topics }) => !topics?.some((topic) => [...unfit, ...untimely].includes(topic)));
