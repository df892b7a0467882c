import type { AnswerField } from '../answers';
import type { CycleSnapshot } from '../api/cycle';
import { endingBehindBleeding, isPeriodDateBlocked } from '../cycle/pregnancy';
import { type DateKey, daysBetween } from '../dateKeys';
import { formatDateKey } from '../jalali';
import { hormonalMethods } from '../labels';
import * as reading from './reading';
import { type Life, type LifeStage, YEAR } from './stage';

type Article = { id: string; title: string };

/** What it is when she bleeds, and what to do about it. */
type Bleeding = {
  /** What a day on which she recorded it is called. */
  name: string;
  /** Why it is no period. */
  note: string | null;
  /** What can't wait, with the number to call. */
  advice: string | null;
  article: Article | null;
};

/** All that follows from a stage of life, wherever Kelva speaks of it. */
type Meaning = {
  /** Stands where a forecast would, and says why there is none; null while forecasts are made. */
  insteadOfForecast: string | null;
  bleeding: Bleeding;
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
const bleedingAfterYear = 'هر خون‌ریزی تازه را، حتی یک لکه، همان هفته به پزشک نشان بده.';
const noForecast = 'بعد از یک سال بدون پریود، پیش‌بینی چرخه انجام نمی‌شود.';
const withoutPeriod = `${noForecast} ${bleedingAfterYear}`;

const articles = {
  pregnancyWarnings: { id: 'KQ034', title: 'علائم هشدار در بارداری؛ چه وقت منتظر نمانیم؟' },
  afterBirth: { id: 'KQ042', title: 'هفته‌های اول پس از زایمان؛ بدن تو و شیردهی' },
  afterLoss: { id: 'KQ044', title: 'از دست دادن بارداری' },
  menopause: { id: 'KQ045', title: 'پیش‌یائسگی از کجا شروع می‌شود؟' },
} satisfies Record<string, Article>;

const period: Bleeding = { name: 'پریود ثبت‌شده', note: null, advice: null, article: null };
const inPregnancy: Bleeding = {
  name: 'خون‌ریزی در بارداری',
  note: null,
  advice:
    'اگر باردار هستی و خون می‌بینی، همین حالا به ماما، پزشک یا زایشگاه زنگ بزن؛ اگر خون زیاد است یا درد شدید داری، به 115.',
  article: articles.pregnancyWarnings,
};
const afterPregnancy = {
  name: 'خون‌ریزی پس از بارداری',
  note: 'خون‌ریزی هفته‌های اول پس از بارداری ثبت می‌شود، ولی پریود نیست.',
  advice:
    'اگر در یک ساعت یک نوار کامل پر می‌شود، لخته‌ای بزرگ‌تر از تخم‌مرغ می‌بینی یا بی‌حال شده‌ای، به 115 زنگ بزن. اگر خون‌ریزی کم شده بود و دوباره زیاد شده، بوی بد می‌دهد یا تب داری، همان وقت به بیمارستان برو، روز باشد یا شب.',
};
const afterBirth: Bleeding = { ...afterPregnancy, article: articles.afterBirth };
const afterLoss: Bleeding = { ...afterPregnancy, article: articles.afterLoss };
const afterYear: Bleeding = {
  name: 'خون‌ریزی ثبت‌شده',
  note: null,
  advice: bleedingAfterYear,
  article: articles.menopause,
};

const written = (day: DateKey) => formatDateKey(day, 'd MMMM yyyy');
const onDay = (words: string, day: DateKey | undefined) =>
  day ? `${words}: ${written(day)}` : words;
const monthsBetween = (from: DateKey, to: DateKey) =>
  Math.floor((daysBetween(from, to) * 12) / 365);
const weeksPregnant = ({ maternity }: Life) =>
  maternity?.week === undefined ? 'باردار' : `باردار، ${maternity.week} هفته`;

/** What she uses against a pregnancy, and since when: it explains the bleeds of that time alone. */
export function hormonalMethodOf({ method }: Life): string | null {
  if (!method) return null;
  const { name, begun } = method;
  const words = `روش جلوگیری: ${hormonalMethods[name]}`;
  if (!begun) return words;
  const before = begun.after === 'none' ? 'روش هورمونی ثبت نشده' : hormonalMethods[begun.after];
  return `${words}، از ${written(begun.on)} (پیش از آن: ${before})`;
}

const ownCycle: Meaning = {
  insteadOfForecast: null,
  bleeding: period,
  actNow: null,
  hasCycles: true,
  reading: reading.plain,
  unasked: [],
  forDoctor: () => null,
};
const pregnant: Meaning = {
  insteadOfForecast: paused('در بارداری'),
  bleeding: inPregnancy,
  actNow: null,
  hasCycles: true,
  unasked: [],
  reading: reading.pregnant,
  forDoctor: weeksPregnant,
};
const sinceLoss: Meaning = {
  insteadOfForecast: awaitingPeriod,
  bleeding: { ...afterLoss, name: period.name, note: null },
  actNow: null,
  hasCycles: true,
  reading: reading.afterLoss,
  unasked: ['postpartumStatus', 'contraception', 'stoppedContraception', 'conceiveDuration'],
  forDoctor: ({ since }) => onDay('پایان بارداری', since),
};
const sinceBirth: Meaning = {
  insteadOfForecast: awaitingPeriod,
  bleeding: { ...afterBirth, name: period.name, note: null },
  actNow: null,
  hasCycles: true,
  reading: reading.afterBirth,
  unasked: ['stoppedContraception'],
  forDoctor: ({ since }) => (since ? onDay('زایمان', since) : 'پس از زایمان'),
};
const breastfeeding: Meaning = {
  ...ownCycle,
  insteadOfForecast: paused('پس از زایمان و در دوران شیردهی'),
  reading: reading.breastfeeding,
  forDoctor: sinceBirth.forDoctor,
};
const hormonal: Meaning = {
  ...ownCycle,
  insteadOfForecast: paused('با روش هورمونی'),
  reading: reading.onHormones('KQ057'),
  forDoctor: hormonalMethodOf,
};
const pastMenopause: Meaning = {
  insteadOfForecast: withoutPeriod,
  bleeding: afterYear,
  actNow: null,
  hasCycles: false,
  reading: reading.pastMenopause,
  unasked: [],
  forDoctor: ({ since = '', bledOn }) =>
    bledOn
      ? `خون‌ریزی از ${written(bledOn)}، بعد از ${monthsBetween(since, bledOn)} ماه بدون پریود ثبت‌شده`
      : `یک سال یا بیشتر بدون پریود ثبت‌شده؛ آخرین پریود: ${written(since)}`,
};

/** A new stage asks here for all that it means; nothing else has to know of it. */
export const meanings: Record<LifeStage, Meaning> = {
  beginning: {
    ...ownCycle,
    insteadOfForecast:
      'اولین روز آخرین پریودت را ثبت کن. علائم را هم می‌توانی از همین امروز ثبت کنی.',
  },
  ownCycle,
  changingCycle: { ...ownCycle, reading: reading.changingCycle },
  afterHormones: ownCycle,
  awaitingPeriod: { ...ownCycle, insteadOfForecast: awaitingPeriod },
  positiveTest: {
    insteadOfForecast:
      'تست بارداری‌ات مثبت بوده. تا پریود تازه یا تست منفی ثبت نکنی، پیش‌بینی چرخه انجام نمی‌شود.',
    bleeding: inPregnancy,
    actNow: null,
    hasCycles: true,
    reading: reading.positiveTest,
    unasked: [],
    forDoctor: ({ since }) => onDay('تست بارداری مثبت', since),
  },
  pregnant,
  due: {
    ...pregnant,
    forDoctor: (life) => `${weeksPregnant(life)}؛ موعد زایمان رسیده است`,
    actNow: 'موعد زایمان رسیده است. اگر هنوز باردار هستی، پیش از هفتهٔ 41 ویزیت شو.',
  },
  overdue: {
    ...pregnant,
    forDoctor: (life) => `${weeksPregnant(life)}؛ موعد زایمان گذشته است`,
    actNow: 'موعدت گذشته؛ همین امروز برای بررسی به زایشگاه برو.',
  },
  pastTerm: {
    ...pregnant,
    forDoctor: () => 'موعد زایمان گذشته است؛ پایان بارداری ثبت نشده',
    actNow: 'موعد زایمان گذشته است. اگر هنوز باردار هستی، همین امروز به زایشگاه برو.',
    reading: reading.pastTerm,
  },
  afterLoss: { ...sinceLoss, bleeding: afterLoss },
  sinceLoss,
  afterBirth: { ...sinceBirth, bleeding: afterBirth },
  sinceBirth,
  periodsAfterBirth: { ...breastfeeding, reading: reading.periodsAfterBirth },
  breastfeeding,
  breastfeedingWithPeriods: { ...breastfeeding, reading: reading.breastfeedingWithPeriods },
  combinedPill: { ...hormonal, reading: reading.onHormones('KQ058') },
  hormonal,
  hormonalWithoutPeriod: {
    ...pastMenopause,
    insteadOfForecast: `با روش هورمونی، پیش‌بینی چرخه انجام نمی‌شود. ${bleedingAfterYear}`,
  },
  perimenopause: {
    ...ownCycle,
    insteadOfForecast: paused('در پیش‌یائسگی'),
    reading: reading.noForecast,
  },
  yearWithoutRecord: {
    ...pastMenopause,
    insteadOfForecast: `${noForecast} اگر در این مدت پریود داشتی و ثبت نکردی، تاریخش را ثبت کن. ${bleedingAfterYear}`,
  },
  pastMenopause,
};

export type KnownBleeding = Pick<CycleSnapshot, 'life' | 'periodBlockedRanges'>;

/** What the bleeding that she recorded on a day was, also long ago. */
export function bleedingOn(day: DateKey, { life, periodBlockedRanges }: KnownBleeding): Bleeding {
  const ending = endingBehindBleeding(day, periodBlockedRanges);
  if (ending) return ending === 'birth' ? afterBirth : afterLoss;
  if (isPeriodDateBlocked(day, periodBlockedRanges)) return inPregnancy;
  return isWithin(life, day) ? meanings[life.stage].bleeding : period;
}

/** What can't wait with it; of a time that is over, nothing is urgent any more. */
export function urgentAdviceOn(day: DateKey, known: KnownBleeding): string | null {
  const { advice } = bleedingOn(day, known);
  return advice === meanings[known.life.stage].bleeding.advice ? advice : null;
}

/** Whether her present stage of life had begun by then; before it, bleeding was a period. */
function isWithin({ stage, since }: Life, day: DateKey): boolean {
  const isAfterYear = meanings[stage].bleeding === afterYear;
  return since !== undefined && daysBetween(since, day) >= (isAfterYear ? YEAR : 0);
}
