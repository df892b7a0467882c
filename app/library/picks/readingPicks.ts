import type { ReadingEntry } from 'domain/api/content';
import type { ExperienceMode } from 'domain/experience';
import { readingForInterests } from 'domain/interestTopics';
import type { LifeReading } from 'domain/life/reading';
import { readingForPregnancyWeek, stillTimely } from 'domain/pregnancyCare';
import { readingForSymptoms } from 'domain/symptomTopics';
import type { ReadingLibrary } from '../readingRepository';
import { fittingLife } from './lifeReading';

type Reader = {
  mode: ExperienceMode;
  life: LifeReading;
  /** Her week of pregnancy. */
  week?: number;
  /** What she logged that day. */
  symptoms: string[];
  interests: string[];
};
type ReadingPick = { entry: ReadingEntry; reason?: string };

const MOST = 3;
const mostForInterests = { cycle: MOST, ttc: 2, pregnancy: 1, perimenopause: 2 };
/** In a pregnancy only this can't wait for the week's reading. */
const pregnancyWarnings = ['لکه‌بینی'];

/** A few articles: for her stage of life, what she logged and what she likes, then for her mode. */
export function readingPicks({ entries, featured }: ReadingLibrary, reader: Reader): ReadingPick[] {
  const { mode, life, week, symptoms, interests } = reader;
  const fitting = stillTimely(fittingLife(entries, life), week);
  const urgent = {
    cycle: symptoms,
    pregnancy: symptoms.filter((label) => pregnancyWarnings.includes(label)),
    ttc: [],
    perimenopause: [],
  }[mode];
  const ownCategory = life.order?.categories[0] ?? featured?.categoryId;
  const own = fitting.filter(({ categoryId }) => categoryId === ownCategory);
  const picks: ReadingPick[] = [
    ...life.first.flatMap((first) => entries.filter(({ id }) => id === first)).map(plain),
    ...readingForSymptoms(fitting, urgent, mode).map(({ entry, symptom }) => ({
      entry,
      reason: `چون «${symptom}» را ثبت کرده‌ای`,
    })),
    ...readingForInterests(
      fitting,
      life.insteadOfInterests ? [] : interests,
      mostForInterests[mode],
    ).map(({ entry, interest }) => ({ entry, reason: `برای علاقه‌ات به «${interest}»` })),
    ...(week === undefined ? own : readingForPregnancyWeek(fitting, week)).map(plain),
  ];
  const isNew = ({ entry }: ReadingPick, index: number) =>
    picks.findIndex((pick) => pick.entry === entry) === index;
  return picks.filter(isNew).slice(0, MOST);
}

const plain = (entry: ReadingEntry) => ({ entry });
