import type { AccountContext } from '../api/account';
import type { CycleEpisode } from '../api/cycle';
import {
  type BlockedRange,
  gestationalAge,
  isBleedingAfterPregnancy,
  isPregnancy,
  longestPregnancyDays,
  pregnancyAnchor,
  pregnancyTermDays,
} from '../cycle/pregnancy';
import { addDateDays, type DateKey, daysBetween } from '../dateKeys';

/** Where she stands in her life. What each stage means for her stands in `meanings.ts`. */
export type LifeStage =
  /** No period has been recorded yet. */
  | 'beginning'
  | 'ownCycle'
  /** From 45 on, her cycles drift apart. */
  | 'changingCycle'
  /** Her last bleeding came from a hormonal method. */
  | 'afterHormones'
  /** The last period lies before a time in which none was due. */
  | 'awaitingPeriod'
  | 'positiveTest'
  /** She has bled since, and nobody knows yet whether the pregnancy goes on. */
  | 'bleedingAfterTest'
  | 'pregnant'
  /** The due date has come. */
  | 'due'
  /** From 41 weeks on. */
  | 'overdue'
  /** So late that the child must be born, or lost, and she hasn't told. */
  | 'pastTerm'
  /** While bleeding still comes from the pregnancy. */
  | 'afterLoss'
  | 'afterBirth'
  /** The months after that, until her first period. */
  | 'sinceLoss'
  | 'sinceBirth'
  /** Her periods are back within half a year, but can't be foreseen. */
  | 'periodsAfterBirth'
  | 'breastfeeding'
  | 'breastfeedingWithPeriods'
  | 'combinedPill'
  | 'hormonal'
  /** A hormonal method other than the pill, and no bleeding for a year, at the age of the menopause. */
  | 'hormonalWithoutPeriod'
  | 'perimenopause'
  /** Nothing recorded for a year at that age: her periods have ended, or she didn't use the app. */
  | 'yearWithoutRecord'
  | 'pastMenopause';

/** Whose danger signs hold for her, whatever stage has come since. */
export type Maternity = { stage: 'pregnant' | 'afterBirth' | 'afterLoss'; week?: number };

type HormonalMethod = AccountContext['hormonalMethod'];

/** A hormonal method that she uses now. */
type PresentMethod = {
  name: Exclude<HormonalMethod, 'none'>;
  /** Its first day and what she used until then, unless she began before she told anything. */
  begun?: { on: DateKey; after: HormonalMethod };
};

export type Life = {
  stage: LifeStage;
  /** The day that began it: of the test, the birth, the loss, or the last period before a time without. */
  since?: DateKey;
  /** First day of the bleeding that has come after a positive test or a year without any. */
  bledOn?: DateKey;
  maternity?: Maternity;
  method?: PresentMethod;
  /** How her last pregnancy ended, whatever stage has come since. */
  lastPregnancy?: 'birth' | 'ended';
};

export type KnownLife = {
  today: DateKey;
  /** What she told of her life, oldest first. */
  contexts: readonly AccountContext[];
  pregnancies: readonly BlockedRange[];
  /** No period was due before this day. */
  foreseenSince?: DateKey;
  /** In years, as far as she told. */
  age?: number;
  /** Her periods since the last pregnancy, oldest first. */
  periods: readonly CycleEpisode[];
  /** The day of her newest pregnancy test, if it was positive. */
  positiveTest: DateKey | null;
  /** Her latest confirmation that no new period has started. */
  noNewPeriod?: { anchor: DateKey; through: DateKey };
  /** The next period by the length of her cycles. */
  nextStart: DateKey | null;
  /** Longest minus shortest cycle. */
  variationDays: number | null;
};

/** A test was positive, and she hasn't told what became of it. */
export const isTested = (stage: LifeStage | undefined): boolean =>
  stage === 'positiveTest' || stage === 'bleedingAfterTest';

/** A birth or a loss that no period has followed is left behind after half a year. */
const MOST_DAYS_AFTER = 182;
const DAYS_TO_OVERDUE = pregnancyTermDays + 7;
/** For younger women a year without a period has other reasons. */
const MENOPAUSE_AGE = 45;
/** Without a period for so long, new bleeding is none. */
export const YEAR = 365;
/** Cycles that differ by more days than this are drifting apart. */
const STEADY_VARIATION = 7;
/** How long danger signs are those of a birth or a loss. */
const DANGER_DAYS = { birth: 365, ended: 42 };

export function lifeOn(known: KnownLife): Life {
  const context = known.contexts.at(-1);
  if (context && isPregnancy(context)) return pregnancyOn(context, known.today);
  const lastPregnancy = known.pregnancies.at(-1)?.ending;
  const method = methodNow(known.contexts);
  const always = { ...(method && { method }), ...(lastPregnancy && { lastPregnancy }) };
  const tested = stageSinceTest(known);
  if (tested) return { ...tested, maternity: { stage: 'pregnant' }, ...always };
  const maternity = maternityAfter(known);
  return { ...stageOf(known), ...(maternity && { maternity }), ...always };
}

/** The account alone tells it, also before her cycle is known. */
export function pregnancyOn(
  context: Pick<AccountContext, 'pregnancyDating' | 'lastMenstrualPeriod'>,
  today: DateKey,
): Life {
  const age = gestationalAge(pregnancyAnchor(context), today);
  const elapsed = age?.elapsed ?? 0;
  const maternity = { stage: 'pregnant', week: age?.weeks } as const;
  if (elapsed > longestPregnancyDays) return { stage: 'pastTerm', maternity };
  if (elapsed >= DAYS_TO_OVERDUE) return { stage: 'overdue', maternity };
  return { stage: elapsed >= pregnancyTermDays ? 'due' : 'pregnant', maternity };
}

/**
 * A positive test counts until she follows the pregnancy, tells that it is none, or has a period.
 * The first bleeding after it may come from the pregnancy; only the second is surely a period. The
 * weeks after a pregnancy turn a test positive, too.
 */
function stageSinceTest(known: KnownLife): Life | undefined {
  const { positiveTest, contexts, pregnancies, periods } = known;
  if (!positiveTest || isBleedingAfterPregnancy(positiveTest, pregnancies)) return undefined;
  const told = contexts.at(-1)?.pregnancyExit?.date ?? '';
  const [bleeding, period] = periods.filter(({ start }) => start >= positiveTest);
  if (positiveTest <= told || period) return undefined;
  const since = positiveTest;
  if (!bleeding) return { stage: 'positiveTest', since };
  return { stage: 'bleedingAfterTest', since, bledOn: bleeding.start };
}

function stageOf(known: KnownLife): Life {
  const { contexts, periods, pregnancies, nextStart, foreseenSince = '' } = known;
  const { lifeStage = 'natural', hormonalMethod } = contexts.at(-1) ?? {};
  const afterPregnancy = stageAfterPregnancy(known);
  if (afterPregnancy) return afterPregnancy;
  if (hasBaby(lifeStage)) return stageWithBaby(known);
  if (hormonalMethod === 'combined') return { stage: 'combinedPill' };
  const year = yearWithoutPeriod(known);
  if (lifeStage === 'hormonal')
    return year ? { ...year, stage: 'hormonalWithoutPeriod' } : { stage: 'hormonal' };
  if (year) return year;
  if (lifeStage === 'perimenopause') return { stage: 'perimenopause' };
  const latest = periods.at(-1);
  if (!latest) return { stage: pregnancies.length > 0 ? 'awaitingPeriod' : 'beginning' };
  if (nextStart && nextStart < foreseenSince)
    return { stage: 'awaitingPeriod', since: latest.start };
  if (latest.excludedReason === 'hormonal_method') return { stage: 'afterHormones' };
  return { stage: isDrifting(known) ? 'changingCycle' : 'ownCycle' };
}

const hasBaby = (lifeStage: AccountContext['lifeStage'] | undefined) =>
  lifeStage === 'postpartum' || lifeStage === 'breastfeeding';

const isDrifting = ({ age = 0, variationDays }: KnownLife) =>
  age >= MENOPAUSE_AGE && (variationDays ?? 0) > STEADY_VARIATION;

/** Until a period has come, but for half a year at most. */
function stageAfterPregnancy({ today, pregnancies, periods }: KnownLife): Life | undefined {
  const { end: since, ending } = pregnancies.at(-1) ?? {};
  if (!since || !ending || periods.length > 0) return undefined;
  if (daysBetween(since, today) > MOST_DAYS_AFTER) return undefined;
  const isBleeding = isBleedingAfterPregnancy(today, pregnancies);
  if (ending === 'birth') return { stage: isBleeding ? 'afterBirth' : 'sinceBirth', since };
  return { stage: isBleeding ? 'afterLoss' : 'sinceLoss', since };
}

/** Since when she has lived as she told last, and whether the app knew her before. */
function presentTime(contexts: readonly AccountContext[]) {
  const now = contexts.at(-1);
  const isOther = ({ lifeStage, hormonalMethod }: AccountContext) =>
    lifeStage !== now?.lifeStage || hormonalMethod !== now.hormonalMethod;
  const first = contexts.findLastIndex(isOther) + 1;
  return { since: contexts[first]?.effectiveFrom, isChange: first > 0 };
}

function methodNow(contexts: readonly AccountContext[]): PresentMethod | undefined {
  const name = contexts.at(-1)?.hormonalMethod ?? 'none';
  if (name === 'none') return undefined;
  const former = contexts.findLastIndex(({ hormonalMethod }) => hormonalMethod !== name);
  const [before, first] = [contexts[former], contexts[former + 1]];
  return {
    name,
    ...(before && first && { begun: { on: first.effectiveFrom, after: before.hormonalMethod } }),
  };
}

function stageWithBaby({ today, contexts, pregnancies, periods }: KnownLife): Life {
  const { end, ending } = pregnancies.at(-1) ?? {};
  // A birth before she told anything is as recent as her word of it.
  const since = ending === 'birth' && end ? end : presentTime(contexts).since;
  const isRecent = since !== undefined && daysBetween(since, today) <= MOST_DAYS_AFTER;
  const latest = periods.at(-1)?.start;
  // One so long before that was her last before the pregnancy.
  if (latest && since && daysBetween(latest, since) <= MOST_DAYS_AFTER)
    return { stage: isRecent ? 'periodsAfterBirth' : 'breastfeedingWithPeriods', since };
  return { stage: isRecent ? 'sinceBirth' : 'breastfeeding', since };
}

/**
 * Before today, or before one of the latest two periods: what she bleeds after such a year is none,
 * and coming twice makes it no cycle.
 */
function yearWithoutPeriod(known: KnownLife): Life | undefined {
  const { age = 0, today, contexts, foreseenSince = '' } = known;
  if (age < MENOPAUSE_AGE) return undefined;
  const method = presentTime(contexts);
  // What she bled under an earlier method she may not have recorded.
  const isNewMethod = contexts.at(-1)?.lifeStage === 'hormonal' && method.isChange;
  const countedSince = (isNewMethod && method.since) || foreseenSince;
  const latest = known.periods.slice(-3);
  for (const [index, { start, intervalComplete }] of latest.entries()) {
    const next = latest[index + 1]?.start;
    const isYear = [start, countedSince].every(
      (day) => !day || addDateDays(day, YEAR) <= (next ?? today),
    );
    if (!isYear) continue;
    const isConfirmed = (next && intervalComplete) || isConfirmedYear(start, known);
    const stage = isConfirmed ? 'pastMenopause' : 'yearWithoutRecord';
    return { stage, since: start, ...(next && { bledOn: next }) };
  }
  return undefined;
}

const isConfirmedYear = (last: DateKey, { noNewPeriod }: KnownLife) =>
  noNewPeriod?.anchor === last && addDateDays(last, YEAR) <= noNewPeriod.through;

function maternityAfter({ today, contexts, pregnancies }: KnownLife): Maternity | undefined {
  const { end, ending } = pregnancies.at(-1) ?? {};
  const isRecent = end && ending && daysBetween(end, today) <= DANGER_DAYS[ending];
  if (isRecent) return { stage: ending === 'birth' ? 'afterBirth' : 'afterLoss' };
  return hasBaby(contexts.at(-1)?.lifeStage) ? { stage: 'afterBirth' } : undefined;
}
