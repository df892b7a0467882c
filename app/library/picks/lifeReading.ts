import type { AccountContext } from 'domain/api/account';
import type { CyclePrediction } from 'domain/api/cycle';
import { daysToPeriod } from 'domain/cycle/nextPeriod';
import { gestationalAge, longestPregnancyDays, pregnancyAnchor } from 'domain/cycle/pregnancy';
import { type DateKey, daysBetween } from 'domain/dateKeys';

/** What her stage of life asks of all that is chosen for her to read, whatever her mode. */
export type LifeReading = {
  /** Articles that come before all others, by id. */
  first: string[];
  /** Topics of what isn't true of these days, or would hurt. */
  unfit: string[];
  /** Take the place of what matters to her mode. */
  order?: { categories: string[]; paths: string[] };
  /** Her interests are those of another time: these topics stand in for them. */
  insteadOfInterests?: string[];
};

const forecasts = 'cycle-forecast';
const naturalCycle = [forecasts, 'cycle-basics', 'ovulation'];
/** Bleeding and cramps after a pregnancy are no period. */
const awaitingPeriod = [
  ...naturalCycle,
  ...[
    'missed-period',
    'spotting',
    'period-pain',
    'heavy-periods',
    'pms',
    'sleep',
    'vaginal-discharge',
  ],
];
const calm = { categories: ['C10', 'C11', 'C08', 'C05'], paths: ['daily-care', 'visit'] };

const afterLoss: LifeReading = {
  first: ['KQ044'],
  unfit: [...awaitingPeriod, 'early-pregnancy', 'pregnancy-test'],
  order: calm,
  insteadOfInterests: ['mental-health'],
};

const afterBirth: LifeReading = {
  first: ['KQ042', 'KQ043'],
  unfit: [...awaitingPeriod, 'pregnancy-loss'],
  order: { categories: ['C08', 'C10', 'C11', 'C12'], paths: ['postpartum', 'daily-care'] },
};

/** Her periods have come back while she breastfeeds. */
const withPeriodsAfterBirth: LifeReading = {
  ...afterBirth,
  unfit: [...naturalCycle, 'sleep', 'pregnancy-loss'],
};

/** The child must be born, or lost, and she hasn't told. */
const pastTerm: LifeReading = {
  first: [],
  unfit: [
    ...awaitingPeriod,
    ...['early-pregnancy', 'antenatal-care', 'pregnancy-nutrition', 'pregnancy-loss'],
  ],
  order: calm,
  insteadOfInterests: ['wellbeing'],
};

/** Before she follows the pregnancy, or doesn't. */
const afterPositiveTest: LifeReading = {
  first: ['KQ031'],
  unfit: [...awaitingPeriod, 'lh-test', 'cervical-mucus', 'fertility-evaluation'],
  order: { categories: ['C11', 'C10', 'C05'], paths: ['visit', 'daily-care'] },
};

/** Bleeding is no period any more, and has to be seen by a doctor. */
const pastMenopause: LifeReading = {
  first: ['KQ045'],
  unfit: [...naturalCycle, 'missed-period', 'spotting', 'period-pain', 'heavy-periods', 'pms'],
  order: { categories: ['C09', 'C10', 'C11', 'C05'], paths: ['menopause-care', 'daily-care'] },
};

type Forecast = Pick<
  CyclePrediction,
  'anchorStart' | 'forecastStatus' | 'periodStart' | 'window' | 'reasonCodes'
>;

/** A pregnancy that no period has followed is left behind after half a year. */
const MOST_DAYS_AFTER = 182;

export function lifeReading(
  context: AccountContext | undefined,
  prediction: Forecast | undefined,
  today: DateKey,
  tested = false,
): LifeReading {
  const { mode, lifeStage, hormonalMethod, pregnancyExit: exit } = context ?? {};
  if (context && mode === 'pregnancy') {
    const age = gestationalAge(pregnancyAnchor(context), today);
    return age && age.elapsed >= longestPregnancyDays ? pastTerm : { first: [], unfit: [] };
  }
  if (tested) return afterPositiveTest;
  const hasPeriod = Boolean(prediction?.anchorStart);
  const isRecent = exit && !hasPeriod && daysBetween(exit.date, today) <= MOST_DAYS_AFTER;
  if (isRecent && exit.reason === 'ended') return afterLoss;
  if (isRecent && exit.reason === 'birth') return afterBirth;
  if (lifeStage === 'postpartum' || lifeStage === 'breastfeeding')
    return hasPeriod ? withPeriodsAfterBirth : afterBirth;
  if (hormonalMethod && hormonalMethod !== 'none')
    return {
      first: [hormonalMethod === 'combined' ? 'KQ058' : 'KQ057'],
      unfit: [...naturalCycle, 'missed-period'],
    };
  if (prediction?.reasonCodes.includes('past_menopause')) return pastMenopause;
  if (prediction?.forecastStatus === 'suspended') return { first: [], unfit: [forecasts] };
  if (!prediction) return { first: [], unfit: [] };
  // Nobody worries about a late period while the next one is still far, or none was due.
  const isFar = (daysToPeriod(prediction, today) ?? 0) > 0;
  const isLate = !isFar && !prediction.reasonCodes.includes('awaiting_return');
  return { first: [], unfit: isLate ? [] : ['missed-period'] };
}

/** The stories or articles that fit her stage of life. */
export const fittingLife = <Item extends { topics?: string[] }>(
  items: Item[],
  { unfit }: LifeReading,
): Item[] => items.filter(({ topics }) => !topics?.some((topic) => unfit.includes(topic)));
