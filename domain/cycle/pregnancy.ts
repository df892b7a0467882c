import { addDateDays, type DateKey, dateDay, dateFromDay } from '../dateKeys';

/** How far along she is, in the way she knows it. */
export type PregnancyDating =
  | { method: 'lmp'; date: DateKey }
  | { method: 'due_date'; date: DateKey }
  | { method: 'gestational_age'; weeks: number; days: number; asOf: DateKey }
  | { method: 'unknown' };

export type GestationalAge = { weeks: number; days: number; elapsed: number; dueDate: DateKey };

/** A pregnancy. Both ends belong to the range; an open one has no end yet. */
export type BlockedRange = {
  start: DateKey;
  end: DateKey | null;
  /** How it ended, as far as she told. */
  ending?: 'birth' | 'ended';
};

export type PregnancyExit = { reason: 'birth' | 'ended' | 'correction'; date: DateKey };

/** A birth or a loss, and no mistake that she took back. */
export type Ending = PregnancyExit & { reason: 'birth' | 'ended' };

export const isEnding = (exit: PregnancyExit | null | undefined): exit is Ending =>
  exit?.reason === 'birth' || exit?.reason === 'ended';

export type ContextRevision = {
  revision: number;
  mode: string;
  lifeStage: string;
  effectiveFrom: DateKey;
  pregnancyDating?: PregnancyDating | null;
  lastMenstrualPeriod?: DateKey | null;
  pregnancyExit?: Ending | null;
};

/** Days from the anchor to the due date. */
export const pregnancyTermDays = 280;
/** The most days that the anchor may lie before today. */
export const maxDatingDays = 300;
/** The first day of the 43rd week: nobody is pregnant for longer, whatever the app was told. */
export const longestPregnancyDays = 301;
/** From the anchor on: the days of the last period itself lie before the pregnancy. */
const DAYS_BEFORE_CONCEPTION = 14;
/** For so many days after an early loss, or after a birth, bleeding still comes from the pregnancy. */
const BLEEDING_AFTER = { loss: 21, birth: 42 };
/** From its 20th week on every pregnancy ends with a birth, also when the child doesn't live. */
const DAYS_TO_LATE_LOSS = 20 * 7 - DAYS_BEFORE_CONCEPTION;

/** The equivalent first day of the last menstrual period, from which everything else is counted. */
export function datingAnchor(dating: PregnancyDating | null | undefined): DateKey | undefined {
  const day = anchorDay(dating);
  return day === undefined ? undefined : dateFromDay(day);
}

export function pregnancyAnchor(
  context:
    | { pregnancyDating?: PregnancyDating | null; lastMenstrualPeriod?: DateKey | null }
    | null
    | undefined,
): DateKey | undefined {
  if (context?.pregnancyDating) return datingAnchor(context.pregnancyDating);
  return context?.lastMenstrualPeriod ?? undefined;
}

export function gestationalAge(
  anchor: DateKey | null | undefined,
  day: DateKey,
): GestationalAge | null {
  const start = dateDay(anchor);
  const end = dateDay(day);
  if (start === null || end === null || end < start) return null;
  const elapsed = end - start;
  return {
    weeks: Math.floor(elapsed / 7),
    days: elapsed % 7,
    elapsed,
    dueDate: dateFromDay(start + pregnancyTermDays),
  };
}

export function validPregnancyDating(dating: PregnancyDating, today: DateKey): boolean {
  if (dating.method === 'unknown') return true;
  const now = dateDay(today);
  const anchor = anchorDay(dating);
  if (now === null || anchor === undefined) return false;
  if (dating.method === 'gestational_age' && dating.asOf > today) return false;
  return anchor <= now && now - anchor <= maxDatingDays;
}

export function isPeriodDateBlocked(day: DateKey, ranges: readonly BlockedRange[]): boolean {
  return (
    ranges.some(({ start, end }) => start <= day && (end === null || day <= end)) &&
    !isBleedingAfterPregnancy(day, ranges)
  );
}

/**
 * How the pregnancy ended from which bleeding on this day comes; undefined where it is a period. It
 * may begin on the very day of a birth or a loss.
 */
export function endingBehindBleeding(
  day: DateKey,
  ranges: readonly BlockedRange[],
): BlockedRange['ending'] {
  // Whoever is pregnant again bleeds from this pregnancy.
  const latest = ranges.findLast(({ start }) => start <= day);
  return latest?.end && latest.end <= day && day <= lastBleedingDay(latest)
    ? latest.ending
    : undefined;
}

export const isBleedingAfterPregnancy = (day: DateKey, ranges: readonly BlockedRange[]): boolean =>
  endingBehindBleeding(day, ranges) !== undefined;

/** The last day on which bleeding still comes from a pregnancy that has ended. */
export function lastBleedingDay({ start, end, ending }: BlockedRange): DateKey {
  if (!end || !ending) return '';
  const isEarlyLoss = ending === 'ended' && end < addDateDays(start, DAYS_TO_LATE_LOSS);
  return addDateDays(end, isEarlyLoss ? BLEEDING_AFTER.loss : BLEEDING_AFTER.birth);
}

/** The times of pregnancy in the account's life. */
export function pregnancyPeriodRanges(revisions: readonly ContextRevision[]): BlockedRange[] {
  let ranges: BlockedRange[] = [];
  for (const pregnancy of pregnanciesIn(revisions)) {
    const range = rangeOf(pregnancy);
    if (!range) continue;
    // No pregnancy begins within another: it is the same one, whose end she had told wrongly.
    const isOther = ({ start, end }: BlockedRange) =>
      (end ?? '') < range.start || (range.end ?? start) < start;
    ranges = [...ranges.filter(isOther), range];
  }
  // An earlier one may be told later.
  return ranges.sort((one, other) => (one.start < other.start ? -1 : 1));
}

type Pregnancy = {
  /** Since when the app knows of it. */
  told: DateKey;
  /** What it was told last while it lasted. */
  latest: ContextRevision;
  /** What she left it with, once she has. */
  left?: ContextRevision;
};

function pregnanciesIn(revisions: readonly ContextRevision[]): Pregnancy[] {
  const pregnancies: Pregnancy[] = [];
  for (const context of [...revisions].sort((a, b) => a.revision - b.revision)) {
    const current = pregnancies.at(-1);
    if (isPregnancy(context)) {
      if (current && !current.left) current.latest = context;
      else pregnancies.push({ told: context.effectiveFrom, latest: context });
    } else if (current) {
      // The day on which it ended may be put right later.
      const pregnancyExit = context.pregnancyExit ?? current.left?.pregnancyExit;
      current.left = { ...(current.left ?? context), pregnancyExit };
    }
  }
  return pregnancies;
}

function rangeOf({ told, latest, left }: Pregnancy): BlockedRange | undefined {
  const start = pregnancyStart(told, latest);
  if (!left) return { start, end: null };
  const { reason: ending, date: end = addDateDays(left.effectiveFrom, -1) } =
    left.pregnancyExit ?? {};
  // One that she left again at once without a word was none.
  if (end < (ending ? start : told)) return undefined;
  return { start, end, ...(ending && { ending }) };
}

/** She tells the app weeks after it began. */
function pregnancyStart(told: DateKey, latest: ContextRevision): DateKey {
  const anchor = pregnancyAnchor(latest);
  const begun = anchor && addDateDays(anchor, DAYS_BEFORE_CONCEPTION);
  return begun && begun < told ? begun : told;
}

export const isPregnancy = (
  context: Pick<ContextRevision, 'mode' | 'lifeStage'> | undefined,
): boolean => context?.mode === 'pregnancy' || context?.lifeStage === 'pregnancy';

function anchorDay(dating: PregnancyDating | null | undefined): number | undefined {
  if (!dating || dating.method === 'unknown') return undefined;
  const day = dateDay(dating.method === 'gestational_age' ? dating.asOf : dating.date);
  if (day === null) return undefined;
  if (dating.method === 'lmp') return day;
  if (dating.method === 'due_date') return day - pregnancyTermDays;
  const { weeks, days } = dating;
  return isWholeUpTo(42, weeks) && isWholeUpTo(6, days) ? day - (7 * weeks + days) : undefined;
}

function isWholeUpTo(most: number, count: number): boolean {
  return Number.isInteger(count) && count >= 0 && count <= most;
}
