import { contraception, pregnancyWarnings } from '../symptomTopics';

/** What a stage of life asks of all that is chosen for her to read, whatever her mode. */
export type LifeReading = {
  /** Articles that come before all others, by id. */
  first: string[];
  /** Topics of what isn't true of these days, or would hurt. */
  unfit: string[];
  /** Topics that nobody thinks of now, unless she logged it herself. */
  untimely?: string[];
  /** Labels that may mean danger now, as bleeding does. */
  warnings?: string[];
  /** Take the place of what matters to her mode. */
  order?: { categories: string[]; paths: string[] };
  /** Her interests are those of another time: these topics stand in for them. */
  insteadOfInterests?: string[];
};

const forecasts = 'cycle-forecast';
const naturalCycle = [forecasts, 'cycle-basics', 'ovulation'];
/** Bleeding and cramps after a pregnancy are no period. */
const comingPeriod = [
  ...naturalCycle,
  ...[
    'missed-period',
    'spotting',
    'period-pain',
    'heavy-periods',
    'period-products',
    'pms',
    'sleep',
    'vaginal-discharge',
  ],
];
/** Whoever came home without a child reads nothing of one. */
const withChild = ['postpartum', 'postpartum-mood', 'breastfeeding'];
const calm = { categories: ['C10', 'C11', 'C08', 'C05'], paths: ['daily-care', 'visit'] };
const withBaby = { categories: ['C08', 'C10', 'C11', 'C12'], paths: ['postpartum', 'daily-care'] };
const firstWeeks = ['KQ042', 'KQ043'];

export const plain: LifeReading = { first: [], unfit: [] };
export const noForecast: LifeReading = { first: [], unfit: [forecasts] };
export const changingCycle: LifeReading = { first: ['KQ045'], unfit: [] };

export const pregnant: LifeReading = {
  first: [],
  unfit: [forecasts],
  warnings: pregnancyWarnings,
};

export const afterLoss: LifeReading = {
  first: ['KQ044'],
  unfit: [...comingPeriod, ...contraception, ...withChild, 'early-pregnancy'],
  untimely: ['pregnancy-test'],
  warnings: pregnancyWarnings,
  order: calm,
  insteadOfInterests: ['mental-health'],
};

export const breastfeeding: LifeReading = {
  first: [],
  unfit: [...comingPeriod, 'pregnancy-loss'],
};
export const afterBirth: LifeReading = {
  ...breastfeeding,
  first: firstWeeks,
  warnings: pregnancyWarnings,
  order: withBaby,
};

export const breastfeedingWithPeriods: LifeReading = {
  first: [],
  unfit: [...naturalCycle, 'sleep', 'pregnancy-loss'],
};
export const periodsAfterBirth: LifeReading = {
  ...breastfeedingWithPeriods,
  first: firstWeeks,
  warnings: pregnancyWarnings,
  order: withBaby,
};

export const pastTerm: LifeReading = {
  ...pregnant,
  unfit: [
    ...comingPeriod,
    ...withChild,
    ...['early-pregnancy', 'antenatal-care', 'pregnancy-nutrition', 'pregnancy-loss'],
  ],
  order: calm,
  insteadOfInterests: ['wellbeing'],
};

/** Before she follows the pregnancy, or doesn't. */
export const positiveTest: LifeReading = {
  ...pregnant,
  first: ['KQ031'],
  // While nobody knows where the pregnancy lies, dizziness may come from bleeding inside.
  warnings: [...pregnancyWarnings, 'سرگیجه'],
  unfit: [
    ...comingPeriod,
    ...contraception,
    ...['lh-test', 'cervical-mucus', 'fertility-evaluation'],
  ],
  order: { categories: ['C11', 'C10', 'C05'], paths: ['visit', 'daily-care'] },
};

/** It may be over already. */
export const bleedingAfterTest: LifeReading = {
  ...positiveTest,
  first: ['KQ034'],
  unfit: [...positiveTest.unfit, 'early-pregnancy', 'antenatal-care', 'pregnancy-nutrition'],
};

export const onHormones = (article: string): LifeReading => ({
  first: [article],
  unfit: [...naturalCycle, 'missed-period'],
});

/** Bleeding is no period any more, and has to be seen by a doctor. */
export const pastMenopause: LifeReading = {
  first: ['KQ045'],
  unfit: [...naturalCycle, 'missed-period', 'spotting', 'period-pain', 'heavy-periods', 'pms'],
  order: { categories: ['C09', 'C10', 'C11', 'C05'], paths: ['menopause-care', 'daily-care'] },
};

/** Paths of these categories she left behind when her pregnancy ended so. */
export const leftBehind = { birth: ['C07'], ended: ['C07', 'C08'] };
