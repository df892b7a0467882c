import type { TestBackend } from 'backend/testBackend';
import { record, settle, write } from 'backend/testPerson';
import type { AccountContextChange } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import type { DailyEntry } from 'domain/api/daily';
import { addDateDays, tehranDateKey } from 'domain/dateKeys';
import type { LifeStage } from 'domain/life/stage';

type Told = Partial<AccountContextChange> & { ago: number };

/** All days are so many days ago. */
type Life = {
  answers?: AccountAnswers;
  /** What she told of herself when she began with Kelva, and later. */
  told?: Told[];
  /** First days of her periods, and of other bleeding. */
  bled?: number[];
  log?: Record<number, Partial<DailyEntry>>;
  /** She says that no period has come since the last one. */
  hadNoMore?: true;
};

type Road = TestBackend & { passDays: (days: number) => Promise<void> };

const regular = [118, 90, 62, 34, 6];
const at50: AccountAnswers = { birthYearJalali: 1355 };
const natural = { mode: 'cycle', lifeStage: 'natural', hormonalMethod: 'none' } as const;
const hormonal = { ...natural, lifeStage: 'hormonal' } as const;
const breastfeeding = { ...natural, lifeStage: 'breastfeeding' } as const;
const pregnant = { mode: 'pregnancy', lifeStage: 'pregnancy', hormonalMethod: 'none' } as const;

/** Told six weeks after the last period; that one began so many days ago. */
const pregnantSince = (ago: number): Told => ({ ...pregnant, ago: ago - 42 });
const ended = (reason: 'birth' | 'ended', ago: number, now: Partial<AccountContextChange> = {}) =>
  ({ ...natural, ...now, ago, pregnancyExit: { reason, date: '' } }) as Told;

/** One life for each stage. A new stage asks for its own here. */
const lives: Record<LifeStage, Life> = {
  beginning: {},
  ownCycle: { bled: regular },
  changingCycle: { answers: at50, bled: [142, 112, 74, 48, 6] },
  afterHormones: {
    told: [
      { ...hormonal, hormonalMethod: 'combined', ago: 200 },
      { ...natural, ago: 6 },
    ],
    bled: [90, 62, 34, 4],
  },
  awaitingPeriod: {
    told: [
      { ...breastfeeding, ago: 300 },
      { ...natural, ago: 3 },
    ],
    bled: [400],
  },
  positiveTest: { bled: [112, 84, 56, 28], log: { 0: { symptoms: ['مثبت'] } } },
  bleedingAfterTest: { bled: [112, 84, 56, 28, 0], log: { 1: { symptoms: ['مثبت'] } } },
  pregnant: { told: [pregnantSince(150)] },
  due: { told: [pregnantSince(283)] },
  overdue: { told: [pregnantSince(290)] },
  pastTerm: { told: [pregnantSince(310)] },
  afterLoss: { told: [pregnantSince(75), ended('ended', 5)], bled: [0] },
  sinceLoss: { told: [pregnantSince(120), ended('ended', 50)] },
  afterBirth: { told: [pregnantSince(300), ended('birth', 20)], bled: [0] },
  sinceBirth: { told: [pregnantSince(340), ended('birth', 60)] },
  periodsAfterBirth: {
    told: [pregnantSince(350), ended('birth', 70, breastfeeding)],
    bled: [10],
  },
  breastfeeding: { told: [pregnantSince(520), ended('birth', 240, breastfeeding)] },
  breastfeedingWithPeriods: {
    told: [pregnantSince(520), ended('birth', 240, breastfeeding)],
    bled: [10],
  },
  combinedPill: { told: [{ ...hormonal, hormonalMethod: 'combined', ago: 100 }], bled: [20] },
  hormonal: { told: [{ ...hormonal, hormonalMethod: 'progestin', ago: 100 }], bled: [20] },
  hormonalWithoutPeriod: {
    answers: at50,
    told: [
      { ...natural, ago: 500 },
      { ...hormonal, hormonalMethod: 'hormonal_iud', ago: 390 },
    ],
    bled: [440, 400, 0],
  },
  perimenopause: {
    answers: at50,
    told: [{ ...natural, mode: 'perimenopause', lifeStage: 'perimenopause', ago: 200 }],
    bled: [100, 40],
  },
  yearWithoutRecord: { answers: at50, bled: [430, 400, 0] },
  pastMenopause: { answers: at50, bled: [430, 400], hadNoMore: true },
};

export const stages = Object.keys(lives) as LifeStage[];

/** Lives such a life up to today, and gives the person. */
export async function live(road: Road, stage: LifeStage) {
  const { answers, told = [{ ...natural, ago: 0 }], bled = [], log, hadNoMore } = lives[stage];
  const today = tehranDateKey(road.clock.now());
  const dayOf = (ago: number) => addDateDays(today, -ago);
  const dating = (context: Told) =>
    context.mode === 'pregnancy' && {
      pregnancyDating: { method: 'lmp', date: dayOf(context.ago + 42) } as const,
    };
  const [{ ago, ...first }, ...later] = told as [Told, ...Told[]];
  await road.passDays(-ago);
  const context = { ...first, ...dating({ ago, ...first }), effectiveFrom: dayOf(ago) };
  const person = await settle(road, { answers, context });
  let reached = ago;
  for (const { ago, pregnancyExit, ...next } of later) {
    await road.passDays(reached - ago);
    reached = ago;
    const { revision } = (await person.call('GET /v1/me')).body.context;
    await write(person, 'PUT /v1/me/context', {
      ...{ expectedRevision: revision, effectiveFrom: dayOf(ago), ...next },
      ...(pregnancyExit && { pregnancyExit: { ...pregnancyExit, date: dayOf(ago) } }),
    });
  }
  await road.passDays(reached);
  await record(road, person, { periods: bled.map(dayOf), periodLength: 1, log });
  if (hadNoMore) {
    const { revision, prediction } = (await person.call('GET /v1/me/cycle')).body;
    await write(person, 'POST /v1/me/cycle/confirmation', {
      anchor: prediction.anchorStart,
      through: today,
      expectedRevision: revision,
    });
  }
  return person;
}
