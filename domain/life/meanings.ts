import type { AnswerField } from '../answers';
import type { CycleSnapshot, ForecastReason } from '../api/cycle';
import { SAME_PERIOD_GAP } from '../cycle/periodStarts';
import { type DateKey, daysBetween } from '../dateKeys';
import { formatDateKey } from '../jalali';
import { hormonalMethods } from '../labels';
import * as bleeding from './bleeding';
import * as reading from './reading';
import { isTested, type Life, type LifeStage } from './stage';
import { type BledTime, timeOn, YEAR } from './times';

/** All that follows from a stage of life, wherever Kelva speaks of it. */
type Meaning = {
  /** Stands where a forecast would, and says why there is none; null while forecasts are made. */
  insteadOfForecast: string | null;
  /** Why, as a forecast says it; where it is missing, she has only to wait for her next period. */
  pausedBy?: ForecastReason;
  bleeding: bleeding.Bleeding;
  /** What she has to do now, whatever she came for. */
  actNow: string | null;
  /** Whether her cycles go on: only then do their days and lengths say something about her. */
  hasCycles: boolean;
  reading: reading.LifeReading;
  /** What a change of goal doesn't ask: it hurts now, or makes no sense. */
  unasked: readonly AnswerField[];
  /** What a doctor has to know first. */
  forDoctor: (life: Life) => string | null;
};

const paused = (when: string) =>
  `${when}، پیش‌بینی چرخه انجام نمی‌شود. ثبت علائم و مرور تاریخچه در دسترس است.`;
const awaitingPeriod = 'وقتی پریودت برگشت، روز اولش را ثبت کن.';
const stillPositive = 'اگر سه هفته بعد از پایان بارداری تست هنوز مثبت است، به پزشک بگو.';
const noForecast = 'بعد از یک سال بدون پریود، پیش‌بینی چرخه انجام نمی‌شود.';

const written = (day: DateKey) => formatDateKey(day, 'd MMMM yyyy');
const onDay = (words: string, day: DateKey | undefined) =>
  day ? `${words}: ${written(day)}` : words;
const monthsBetween = (from: DateKey, to: DateKey) =>
  Math.floor((daysBetween(from, to) * 12) / 365);
const weeksPregnant = ({ maternity }: Life) =>
  maternity?.week === undefined ? 'باردار' : `باردار، ${maternity.week} هفته`;
/** Of a birth before she began with Kelva nobody knows the day. */
const birthForDoctor = ({ since, lastPregnancy }: Life) =>
  lastPregnancy === 'birth' ? onDay('زایمان', since) : 'پس از زایمان';

const nameOf = (method: keyof typeof hormonalMethods) => hormonalMethods[method] ?? 'هورمونی';

/** What she uses against a pregnancy, and since when: it explains the bleeds of that time alone. */
export function hormonalMethodOf({ method }: Life): string | null {
  if (!method) return null;
  const { name, begun } = method;
  const words = `روش جلوگیری: ${nameOf(name)}`;
  if (!begun) return words;
  const before = begun.after === 'none' ? 'روش هورمونی ثبت نشده' : nameOf(begun.after);
  return `${words}، از ${written(begun.on)} (پیش از آن: ${before})`;
}

const nothing = () => null;

// What several stages have in common. None of it is a whole meaning, so that a new field is asked of
// every stage.
const withPeriods = {
  bleeding: bleeding.period,
  actNow: null,
  hasCycles: true,
  unasked: [],
} satisfies Partial<Meaning>;
const inPregnancy = {
  insteadOfForecast: paused('در بارداری'),
  bleeding: bleeding.inPregnancy,
  hasCycles: true,
  unasked: [],
} satisfies Partial<Meaning>;
const afterLoss = {
  insteadOfForecast: awaitingPeriod,
  actNow: null,
  hasCycles: true,
  reading: reading.afterLoss,
  unasked: ['postpartumStatus', 'contraception', 'stoppedContraception', 'conceiveDuration'],
  forDoctor: ({ since }) => onDay('پایان بارداری', since),
} satisfies Partial<Meaning>;
const afterBirth = {
  insteadOfForecast: awaitingPeriod,
  actNow: null,
  hasCycles: true,
  reading: reading.afterBirth,
  unasked: ['stoppedContraception'],
  forDoctor: birthForDoctor,
} satisfies Partial<Meaning>;
const withBaby = {
  ...withPeriods,
  insteadOfForecast: paused('پس از زایمان و در دوران شیردهی'),
  forDoctor: birthForDoctor,
};
const onHormones = {
  ...withPeriods,
  insteadOfForecast: paused('با روش هورمونی'),
  forDoctor: hormonalMethodOf,
};
const afterYear = {
  pausedBy: 'past_menopause',
  bleeding: bleeding.afterYear,
  actNow: null,
  hasCycles: false,
  reading: reading.pastMenopause,
  unasked: [],
  forDoctor: ({ since = '', bledOn }) =>
    bledOn
      ? `خون‌ریزی از ${written(bledOn)}، بعد از ${monthsBetween(since, bledOn)} ماه بدون پریود ثبت‌شده`
      : `یک سال یا بیشتر بدون پریود ثبت‌شده؛ آخرین پریود: ${written(since)}`,
} satisfies Partial<Meaning>;

/** A new stage asks here for all that it means; nothing else has to know of it. */
const meanings: Record<LifeStage, Meaning> = {
  beginning: {
    ...withPeriods,
    insteadOfForecast:
      'اولین روز آخرین پریودت را ثبت کن. علائم را هم می‌توانی از همین امروز ثبت کنی.',
    reading: reading.plain,
    forDoctor: nothing,
  },
  ownCycle: {
    ...withPeriods,
    insteadOfForecast: null,
    reading: reading.plain,
    forDoctor: nothing,
  },
  changingCycle: {
    ...withPeriods,
    insteadOfForecast: null,
    reading: reading.changingCycle,
    forDoctor: nothing,
  },
  afterHormones: {
    ...withPeriods,
    insteadOfForecast: null,
    reading: reading.plain,
    forDoctor: nothing,
  },
  awaitingPeriod: {
    ...withPeriods,
    insteadOfForecast: awaitingPeriod,
    hasCycles: false,
    reading: reading.noForecast,
    forDoctor: ({ since }) => (since ? onDay('آخرین پریود', since) : null),
  },
  positiveTest: {
    ...inPregnancy,
    insteadOfForecast:
      'تست بارداری‌ات مثبت بوده یا خط کم‌رنگ داشته. تا تست منفی ثبت نکنی، پیش‌بینی چرخه انجام نمی‌شود.',
    pausedBy: 'positive_test',
    actNow: null,
    reading: reading.positiveTest,
    forDoctor: ({ since }) => onDay('تست بارداری مثبت', since),
  },
  bleedingAfterTest: {
    insteadOfForecast: `بعد از تست بارداری مثبت خون دیده‌ای. ${bleeding.tellToday} پیش‌بینی چرخه با پریود بعدی برمی‌گردد.`,
    pausedBy: 'positive_test',
    bleeding: bleeding.inPregnancy,
    actNow: null,
    hasCycles: false,
    reading: reading.bleedingAfterTest,
    unasked: ['contraception', 'stoppedContraception', 'conceiveDuration'],
    forDoctor: ({ bledOn }) => onDay('خون‌ریزی پس از تست بارداری مثبت', bledOn),
  },
  pregnant: {
    ...inPregnancy,
    actNow: null,
    reading: reading.pregnant,
    forDoctor: weeksPregnant,
  },
  due: {
    ...inPregnancy,
    actNow: 'موعد زایمان رسیده است. اگر هنوز باردار هستی، پیش از هفتهٔ 41 ویزیت شو.',
    reading: reading.pregnant,
    forDoctor: (life) => `${weeksPregnant(life)}؛ موعد زایمان رسیده است`,
  },
  overdue: {
    ...inPregnancy,
    actNow: 'موعدت گذشته؛ همین امروز برای بررسی به زایشگاه برو.',
    reading: reading.pregnant,
    forDoctor: (life) => `${weeksPregnant(life)}؛ موعد زایمان گذشته است`,
  },
  pastTerm: {
    ...inPregnancy,
    actNow: 'موعد زایمان گذشته است. اگر هنوز باردار هستی، همین امروز به زایشگاه برو.',
    reading: reading.pastTerm,
    forDoctor: () => 'موعد زایمان گذشته است؛ پایان بارداری ثبت نشده',
  },
  afterLoss: { ...afterLoss, bleeding: bleeding.afterLoss },
  sinceLoss: { ...afterLoss, bleeding: bleeding.firstPeriod(bleeding.afterLoss) },
  afterBirth: { ...afterBirth, bleeding: bleeding.afterBirth },
  sinceBirth: { ...afterBirth, bleeding: bleeding.firstPeriod(bleeding.afterBirth) },
  periodsAfterBirth: {
    ...withBaby,
    // It may still come from the birth.
    bleeding: bleeding.firstPeriod(bleeding.afterBirth),
    reading: reading.periodsAfterBirth,
  },
  breastfeeding: { ...withBaby, reading: reading.breastfeeding },
  breastfeedingWithPeriods: { ...withBaby, reading: reading.breastfeedingWithPeriods },
  combinedPill: { ...onHormones, reading: reading.onHormones('KQ058') },
  hormonal: { ...onHormones, reading: reading.onHormones('KQ057') },
  hormonalWithoutPeriod: {
    ...afterYear,
    insteadOfForecast: `با روش هورمونی، پیش‌بینی چرخه انجام نمی‌شود. ${bleeding.newBleeding}`,
  },
  perimenopause: {
    ...withPeriods,
    insteadOfForecast: paused('در پیش‌یائسگی'),
    reading: reading.noForecast,
    forDoctor: nothing,
  },
  yearWithoutRecord: {
    ...afterYear,
    insteadOfForecast: `${noForecast} اگر در این مدت پریود داشتی و ثبت نکردی، تاریخ دو پریود آخرت را ثبت کن. ${bleeding.newBleeding}`,
  },
  pastMenopause: { ...afterYear, insteadOfForecast: `${noForecast} ${bleeding.newBleeding}` },
};

/** Holds for any woman: installed apps meet stages that came after them. */
const unknown: Meaning = {
  insteadOfForecast:
    'فعلاً پیش‌بینی چرخه انجام نمی‌شود. کلوا را به‌روز کن. ثبت علائم و مرور تاریخچه در دسترس است.',
  bleeding: bleeding.unknown,
  actNow: null,
  hasCycles: true,
  reading: reading.pastTerm,
  unasked: [],
  forDoctor: nothing,
};

export const meaningOf = (stage: LifeStage): Meaning => meanings[stage] ?? unknown;

/** What stands where a forecast would; undefined while one is made. */
export function insteadOfForecastIn(life: Life): string | undefined {
  const words = [life.positiveOn && stillPositive, meaningOf(life.stage).insteadOfForecast];
  return words.filter(Boolean).join(' ') || undefined;
}

/** What a doctor has to know first: for a year, how her last pregnancy ended. */
export function forDoctor(life: Life, today: DateKey): string | null {
  const { stage, pregnantUntil, lastPregnancy } = life;
  const isRecent = pregnantUntil && daysBetween(pregnantUntil, today) <= YEAR;
  return isRecent && !isTested(stage)
    ? onDay(lastPregnancy === 'birth' ? 'زایمان' : 'پایان بارداری', pregnantUntil)
    : meaningOf(stage).forDoctor(life);
}

export type KnownBleeding = Pick<CycleSnapshot, 'life' | 'times' | 'periodDays'> & {
  prediction: Pick<CycleSnapshot['prediction'], 'generatedOn'>;
};

/** What the bleeding that she recorded on a day was, also long ago. */
export function bleedingOn(day: DateKey, known: KnownBleeding): bleeding.Bleeding {
  // An older back end knows today alone.
  if (!known.times) return meaningOf(known.life.stage).bleeding;
  const time = timeBehind(day, known);
  const meant = time ? meaningOf(stageIn(time, day)).bleeding : bleeding.period;
  return meant.advice === null && isLong(day, known) ? bleeding.long : meant;
}

/** What can't wait with it; of a time that is over, nothing is urgent any more. */
export function urgentAdviceOn(day: DateKey, known: KnownBleeding): string | null {
  const { advice } = bleedingOn(day, known);
  const { generatedOn: today } = known.prediction;
  const time = known.times && timeBehind(day, known);
  if (!time) return daysBetween(day, today) <= SAME_PERIOD_GAP ? advice : null;
  const now = firstOf(today, known.periodDays, SAME_PERIOD_GAP);
  const isOver = time.kind === 'bleedingAfterTest' ? time.isOver : time.end && time.end < now;
  return isOver ? null : advice;
}

/** A bleeding belongs to the time in which it began, also when it goes on after that. */
const timeBehind = (day: DateKey, { times = [], periodDays }: KnownBleeding) =>
  timeOn(day, times) ?? timeOn(firstOf(day, periodDays, SAME_PERIOD_GAP), times);

function stageIn(time: BledTime, day: DateKey): LifeStage {
  if (!('periodsFrom' in time) || day < time.periodsFrom) return time.kind;
  return time.kind === 'afterBirth' ? 'sinceBirth' : 'sinceLoss';
}

/** From its eighth day on, without a break, a doctor should see it. */
const isLong = (day: DateKey, { periodDays }: KnownBleeding) =>
  daysBetween(firstOf(day, periodDays, 1), day) >= 7;

/** The first day of the bleeding that reaches up to a day, with no larger gap than given. */
function firstOf(day: DateKey, periodDays: readonly DateKey[], gap: number): DateKey {
  let first = day;
  for (let index = periodDays.length - 1; index >= 0; index -= 1) {
    const other = periodDays[index] as DateKey;
    if (other >= first) continue;
    if (daysBetween(other, first) > gap) break;
    first = other;
  }
  return first;
}

/** Whether a cycle began with the bleeding of this day: once her cycles are over, none does. */
export const beginsCycle = (start: DateKey, { stage, since = '' }: Life): boolean =>
  meaningOf(stage).hasCycles || start < since;
