/*
 * Puts together the report for a pregnancy, or a shorter answer when there is none to count.
 * `pregnancyProgress` decides first: a string ends the render early, an object carries the anchor
 * and trimester that the chapters below are built on.
 */
import type { DateKey } from 'domain/dateKeys';
import { meaningOf } from 'domain/life/meanings';
import type { Life } from 'domain/life/stage';
import { pregnancyProgress } from '@/cycle/rules/gestation';
import { MedicationCard } from '../body/MedicationCard';
import type { Entries } from '../figures/days';
import { weightPerWeek } from '../figures/pregnancy';
import { ReportChapter } from '../kit/ReportChapter';
import { ActNow } from './ActNow';
import { Emergency } from './Emergency';
import { NeedsDate } from './NeedsDate';
import { PregnancyBody } from './PregnancyBody';
import { PregnancyHero } from './PregnancyHero';
import { PregnancyMood } from './PregnancyMood';
import { PregnancySymptoms } from './PregnancySymptoms';

/** `lmp` is the day that the pregnancy is counted from. */
type Props = { entries: Entries; today: DateKey; lmp?: DateKey; life?: Life };

export function PregnancyReport({ entries, today, lmp, life }: Props) {
  // Either a string that says why there is no progress to show, or an object with the figures of
  // the running pregnancy.
  const progress = pregnancyProgress(lmp, today);
  const what = life && meaningOf(life.stage).actNow;
  const actNow = what && <ActNow what={what} />;
  // Must come before the `typeof` test: 'over' is a string too and would otherwise reach
  // `NeedsDate` as a reason.
  if (progress === 'over') return actNow;
  if (typeof progress === 'string') return <NeedsDate reason={progress} />;
  // From here on the chapters count from `anchor` and not from the `lmp` prop, which may be
  // undefined.
  const { anchor, trimester } = progress;
  // Worked out once and handed to both the hero and the body chapter, so the two show the same
  // weights.
  const weights = weightPerWeek(entries, anchor);
  return (
    <>
      {actNow}
      <PregnancyHero entries={entries} today={today} progress={progress} weights={weights} />
      <Emergency />
      <PregnancyBody entries={entries} today={today} weights={weights} />
      <PregnancySymptoms entries={entries} today={today} lmp={anchor} trimester={trimester} />
      <PregnancyMood entries={entries} today={today} lmp={anchor} />
      <ReportChapter id="supplements" title="داروها و مکمل‌ها" hint="28 روز اخیر">
        <MedicationCard entries={entries} today={today} />
      </ReportChapter>
    </>
  );
}
