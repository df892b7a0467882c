import type { ReadingEntry } from 'domain/api/content';
import type { ExperienceMode } from 'domain/experience';
import { readingForInterests } from 'domain/interestTopics';
import { readingForPregnancyWeek, stillTimely } from 'domain/pregnancyCare';
import { readingForSymptoms } from 'domain/symptomTopics';
import { educationOrder } from '../insights/educationOrder';
import { unreadFirst } from '../nextReading';
import { fittingLife, type HerReading } from './lifeReading';

type Reader = {
  mode: ExperienceMode;
  life: HerReading;
  /** Her week of pregnancy. */
  week?: number;
  /** What she logged that day. */
  symptoms: string[];
  interests: string[];
  /** Ids of what she has read to the end. */
  finished: ReadonlySet<string>;
};
type ReadingPick = { entry: ReadingEntry; reason?: string };

const MOST = 3;
/** As she would log it herself. */
const latePeriod = 'دیرکرد پریود';
const mostForInterests = { cycle: MOST, ttc: 2, pregnancy: 1, perimenopause: 2 };

/**
 * A few articles: for her stage of life, what she logged and what she likes, then for her mode. What
 * she has read makes room for the next, unless it answers what she logged.
 */
export function readingPicks(entries: ReadingEntry[], reader: Reader): ReadingPick[] {
  const { mode, life, week, finished } = reader;
  const fitting = stillTimely(fittingLife(unreadFirst(entries, finished), life), week);
  const own = educationOrder(mode, week, life).categories.flatMap((category) =>
    fitting.filter(({ categoryId }) => categoryId === category),
  );
  const interests = life.insteadOfInterests ? [] : reader.interests;
  const { urgent, others } = answersToLog(entries, reader);
  const late = life.isLate ? readingForSymptoms(entries, [latePeriod], mode, life.unfit) : [];
  const picks: ReadingPick[] = [
    ...life.first.flatMap((first) => entries.filter(({ id }) => id === first)).map(plain),
    ...others,
    ...late.map(({ entry }) => plain(entry)),
    ...readingForInterests(fitting, interests, mostForInterests[mode]).map(
      ({ entry, interest }) => ({ entry, reason: `برای علاقه‌ات به «${interest}»` }),
    ),
    ...(week === undefined ? own : readingForPregnancyWeek(fitting, week, finished)).map(plain),
  ];
  const canWait = (pick: ReadingPick) => finished.has(pick.entry.id) && !others.includes(pick);
  const ordered = [...urgent, ...picks.filter((pick) => !canWait(pick)), ...picks.filter(canWait)];
  const isNew = ({ entry }: ReadingPick, index: number) =>
    ordered.findIndex((pick) => pick.entry === entry) === index;
  return ordered.filter(isNew).slice(0, MOST);
}

/** What may mean danger is answered before all else, and by nothing that would soothe. */
function answersToLog(
  entries: ReadingEntry[],
  { mode, life, symptoms }: Reader,
): { urgent: ReadingPick[]; others: ReadingPick[] } {
  const { labels = [], article } = life.danger ?? {};
  const warning = entries.find(({ id }) => id === article);
  const sign = symptoms.find((label) => labels.includes(label));
  const harmless = symptoms.filter((label) => !labels.includes(label));
  const because = (symptom: string) => `چون «${symptom}» را ثبت کرده‌ای`;
  return {
    urgent: warning && sign ? [{ entry: warning, reason: because(sign) }] : [],
    others: readingForSymptoms(entries, harmless, mode, life.unfit).map(({ entry, symptom }) => ({
      entry,
      reason: because(symptom),
    })),
  };
}

const plain = (entry: ReadingEntry) => ({ entry });
