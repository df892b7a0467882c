import type { AccountContext } from 'domain/api/account';
import { doubtfulDays, startsToSave } from 'domain/cycle/periodStarts';
import { isPeriodDateBlocked } from 'domain/cycle/pregnancy';
import { addDateDays, type DateKey, daysBetween } from 'domain/dateKeys';
import { bleedingOn, meaningOf, urgentAdviceOn } from 'domain/life/meanings';
import type { DiarySign } from 'domain/life/tested';
import { nextContext } from './account/contexts';
import { emptyJournal, type Journal, saveDays } from './cycle/journal';
import { cycleSnapshot } from './cycle/snapshot';
import { sharedViewOf } from './partner/sharedView';

// What asks Kelva's rules stands here, for all sentences.

/** All that Kelva holds of her. */
type Told = {
  age: number;
  toldLength?: number;
  contexts: AccountContext[];
  journal: Journal;
  signs: DiarySign[];
};

function cycleOf({ age, toldLength, contexts, journal, signs }: Told, today: DateKey) {
  const answers = { birthYearJalali: 1400 - age, cycleLength: toldLength };
  // In a pregnancy nobody is asked for the length of her cycles.
  const isPregnant = contexts.at(-1)?.mode === 'pregnancy';
  const background = { answers: isPregnant ? {} : answers, contexts, signs };
  const savedExperiences = { cycle: { revision: 1, answers } };
  const companion = () =>
    sharedViewOf(
      {
        scopes: ['cycle', 'fertility'],
        wellbeing: null,
        toldPregnancies: [],
        savedExperiences,
        journal,
        background,
      },
      today,
    );
  return { snapshot: cycleSnapshot(journal, background, 1, today), companion };
}

export type Reads = ReturnType<typeof read>;

function read(told: Told, today: DateKey) {
  const { snapshot, companion } = cycleOf(told, today);
  const { life, prediction } = snapshot;
  const { insteadOfForecast, reading, forDoctor } = meaningOf(life.stage);
  return {
    snapshot,
    stage: life.stage,
    /** What she reads when she bleeds today. */
    urgent: urgentAdviceOn(today, snapshot),
    advice: bleedingOn(today, snapshot).advice,
    words: [insteadOfForecast, forDoctor(life), life.maternity?.stage, ...reading.first].join(),
    /** After how many days the next period is foreseen, and what that rests on. */
    foreseen: prediction.periodStart ? prediction.estimatedLength : null,
    starts: snapshot.episodes.map(({ start }) => dayOf(start)),
    companion,
  };
}

/** Days are counted from the one on which she met Kelva. */
const firstDay = '2021-06-10';
export const dateOf = (day: number): DateKey => addDateDays(firstDay, day);
const dayOf = (date: DateKey) => daysBetween(firstDay, date);

type Method = AccountContext['hormonalMethod'];
type What =
  | { what: 'period' | 'other blood'; days: number }
  /** Of a test, or of danger. */
  | { what: 'logs'; sign: DiarySign['sign'] }
  /** From now on she follows a pregnancy; `on` is the first day of her last period. */
  | { what: 'pregnancy'; isDated: boolean }
  /** The day of a loss or a birth may be put right later. */
  | { what: 'loss' | 'no pregnancy' | 'right day' }
  | { what: 'birth'; nurses: boolean }
  | { what: 'nurses'; nurses: boolean }
  | { what: 'method'; method: Method }
  | { what: 'goal'; mode: 'cycle' | 'ttc' | 'perimenopause' }
  /** Something that she told by mistake and takes back after so many days. */
  | { what: 'slip'; wrong: What; days: 0 | 1 }
  | { what: 'taken back' };
/** Something that happened on a day and was told on the same or a later one. */
export type Fact = What & { on: number; told: number };
export type Life = { age: number; cycle: number; toldLength?: number; facts: Fact[] };

/** The days on which she bled, up to a day. */
export const bledBy = (fact: Fact, today: number): number[] =>
  fact.what === 'period' || fact.what === 'other blood'
    ? Array.from({ length: fact.days }, (_, index) => fact.on + index).filter((day) => day <= today)
    : [];

/** Tells Kelva day by day what she tells, as her phone does, and reads what stands there on some days. */
export function live({ age, toldLength, facts }: Life, days: readonly number[]): Reads[] {
  const told: Told = { age, toldLength, contexts: [], journal: emptyJournal, signs: [] };
  const now = { mode: 'cycle' as AccountContext['mode'], method: 'none' as Method, nurses: false };
  let before = now;

  const save = (day: number, more: Partial<AccountContext> = {}) => {
    const isPregnant = now.mode === 'pregnancy';
    const natural = now.nurses ? 'breastfeeding' : 'natural';
    const withoutMethod = now.mode === 'perimenopause' ? now.mode : natural;
    const stage = {
      mode: now.mode,
      lifeStage: isPregnant ? 'pregnancy' : now.method === 'none' ? withoutMethod : 'hormonal',
      hormonalMethod: isPregnant ? 'none' : now.method,
    } as const;
    const current = told.contexts.at(-1);
    const goesOn = Object.entries(stage).every(
      ([name, value]) => current?.[name as 'mode'] === value,
    );
    const change = {
      ...stage,
      ...(goesOn && { pregnancyDating: current?.pregnancyDating }),
      ...more,
      effectiveFrom: (goesOn && current?.effectiveFrom) || dateOf(day),
      expectedRevision: current?.revision ?? 0,
    };
    const at = { revision: change.expectedRevision + 1, today: dateOf(day) };
    const next = nextContext(told.contexts, change, at);
    if (next !== current) told.contexts = [...told.contexts, next];
  };

  const leavePregnancy = (reason: 'birth' | 'ended' | 'correction', on: number, day: number) => {
    now.mode = 'cycle';
    save(day, { pregnancyExit: { reason, date: dateOf(on) } });
  };

  const tell = (fact: What, on: number, day: number): void => {
    const isPregnant = now.mode === 'pregnancy';
    const exit = told.contexts.at(-1)?.pregnancyExit;
    if (fact.what === 'logs') {
      const isSame = ({ day, sign }: DiarySign) =>
        day === dateOf(on) && (sign === 'danger') === (fact.sign === 'danger');
      const others = told.signs.filter((sign) => !isSame(sign));
      const signs = [...others, { day: dateOf(on), sign: fact.sign }];
      told.signs = signs.sort((one, other) => (one.day < other.day ? -1 : 1));
    } else if (fact.what === 'slip') {
      before = { ...now };
      tell(fact.wrong, on, day);
    } else if (fact.what === 'taken back') {
      if (isPregnant && before.mode !== 'pregnancy') leavePregnancy('correction', on, day);
      Object.assign(now, before);
      save(day);
    } else if (fact.what === 'birth' || fact.what === 'loss') {
      // Whoever never followed it has to say first that she was pregnant.
      if (!isPregnant) tell({ what: 'pregnancy', isDated: false }, on, day);
      now.method = 'none';
      if (fact.what === 'birth') now.nurses = fact.nurses;
      leavePregnancy(fact.what === 'birth' ? 'birth' : 'ended', on, day);
    } else if (fact.what === 'right day') {
      if (exit) save(day, { pregnancyExit: { ...exit, date: dateOf(on) } });
    } else if (isPregnant) {
      if (fact.what === 'no pregnancy') leavePregnancy('correction', on, day);
    } else {
      if (fact.what === 'pregnancy') now.mode = 'pregnancy';
      if (fact.what === 'goal') now.mode = fact.mode;
      if (fact.what === 'method') now.method = fact.method;
      if (fact.what === 'nurses') now.nurses = fact.nurses;
      const isDated = fact.what === 'pregnancy' && fact.isDated;
      save(day, { pregnancyDating: isDated ? { method: 'lmp', date: dateOf(on) } : null });
    }
  };

  /** She marks all days that she has bled by now; whether it is a new period, only she can say. */
  const mark = (day: number) => {
    const bled = facts.flatMap((fact) => (fact.told <= day ? bledBy(fact, day).map(dateOf) : []));
    const marked = new Set(told.journal.days);
    if (bled.every((date) => marked.has(date))) return;
    const { snapshot } = cycleOf(told, dateOf(day));
    const { periodDays, episodes, periodBlockedRanges: blockedRanges } = snapshot;
    const open = bled.filter((date) => !isPeriodDateBlocked(date, blockedRanges));
    const days = [...new Set([...periodDays, ...open])].sort();
    const recorded = {
      days: periodDays,
      starts: episodes.map(({ start }) => start),
      blockedRanges,
    };
    const begun = new Set(facts.map(({ what, on }) => what === 'period' && dateOf(on)));
    const answers = doubtfulDays(days, recorded).map(
      (date) => [date, begun.has(date) ? 'new' : 'same'] as const,
    );
    const starts = startsToSave(days, recorded, Object.fromEntries(answers));
    told.journal = saveDays(told.journal, { days, starts }, snapshot.times ?? [], dateOf(day));
  };

  const steps = facts.flatMap((fact): Fact[] => {
    if (fact.what !== 'slip') return [fact];
    return [fact, { what: 'taken back', on: fact.on, told: fact.told + fact.days }];
  });
  const last = Math.max(...days);
  const ends = facts.flatMap((fact) => bledBy(fact, last).at(-1) ?? []);
  const reads: Reads[] = [];
  save(0);
  for (const day of inOrder([...steps.map(({ told }) => told), ...ends, ...days])) {
    if (day > last) break;
    for (const fact of steps) if (fact.told === day) tell(fact, fact.on, day);
    mark(day);
    if (days.includes(day)) reads.push(read(told, dateOf(day)));
  }
  return reads;
}
export const inOrder = (days: number[]) => [...new Set(days)].sort((one, other) => one - other);

/** Some years of a life; the same seed gives the same one. */
export function randomLife(seed: number): Life {
  let state = (seed * 69621 * 7919) % 2147483647;
  const random = () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
  const between = (least: number, most: number) =>
    least + Math.floor(random() * (most - least + 1));
  const chance = (share: number) => random() < share;
  const oneOf = <Item>(items: readonly Item[]) => items[between(0, items.length - 1)] as Item;
  const some = (act: () => void) => {
    for (let count = between(0, 2); count > 0; count -= 1) act();
  };

  const age = chance(0.6) ? between(15, 44) : between(45, 58);
  const cycle = between(26, 32);
  const facts: Fact[] = [];
  const late = () => (chance(0.7) ? 0 : between(1, 20));
  const add = (on: number, what: What, told = on + late()) =>
    facts.push({ ...what, on, told: Math.max(told, on, 0) });
  /** The day on which her next period begins, unless something comes between. */
  let day = between(-30, 0);
  let forgotten: number | undefined;

  const periods = () => {
    if (!forgotten && chance(0.2)) forgotten = day + cycle;
    for (let count = between(1, 5); count > 0; count -= 1) {
      if (day !== forgotten) add(day, { what: 'period', days: chance(0.1) ? 14 : between(3, 7) });
      day += cycle + between(-1, 1);
    }
  };
  const pregnancy = () => {
    const isLost = chance(0.6);
    const lastPeriod = day - cycle;
    const end = lastPeriod + (isLost ? between(32, 150) : between(255, 290));
    const onTheWay = () => between(lastPeriod + 24, Math.min(end, lastPeriod + 80));
    some(() => add(onTheWay(), { what: 'logs', sign: oneOf(['positive', 'positive', 'faint']) }));
    some(() => add(onTheWay(), { what: 'logs', sign: 'danger' }));
    some(() => add(onTheWay(), { what: 'other blood', days: between(1, 4) }));
    if (chance(0.5)) add(lastPeriod, { what: 'pregnancy', isDated: chance(0.6) }, onTheWay());
    add(end, { what: 'other blood', days: isLost ? between(4, 14) : between(20, 40) });
    const nurses = !isLost && chance(0.7);
    const told = end + late();
    if (!isLost || chance(0.6)) {
      const day = chance(0.8) ? end : between(end, told);
      add(day, isLost ? { what: 'loss' } : { what: 'birth', nurses }, told);
      if (day !== end) add(end, { what: 'right day' }, told + between(0, 5));
      // The next scan may show that it goes on.
      if (isLost && chance(0.05))
        add(lastPeriod, { what: 'pregnancy', isDated: chance(0.5) }, told + 6);
    }
    some(() => add(end + between(7, 40), { what: 'logs', sign: oneOf(['positive', 'negative']) }));
    if (chance(0.3)) add(end + between(15, 40), { what: 'other blood', days: between(1, 3) });
    day = end + (nurses ? between(90, 300) : between(28, 60));
    if (nurses) add(day + between(0, 200), { what: 'nurses', nurses: false });
  };
  const method = () => {
    const begun = day - between(1, cycle);
    const until = begun + between(60, 700);
    const name = oneOf(['combined', 'progestin', 'implant_injection', 'hormonal_iud'] as const);
    add(begun, { what: 'method', method: name }, begun);
    add(until, { what: 'method', method: 'none' }, until);
    some(() => add(between(begun, until), { what: 'other blood', days: between(1, 6) }));
    day = until + between(3, 60);
  };
  const slip = () => {
    const wrong = oneOf([
      { what: 'method', method: 'hormonal_iud' },
      { what: 'pregnancy', isDated: false },
      { what: 'nurses', nurses: true },
    ] as const);
    add(day - 3, { what: 'slip', wrong, days: oneOf([0, 1]) }, day - 3);
    periods();
  };
  const pause = () => {
    day += between(cycle, 500);
  };
  const goal = () => {
    if (age >= 45) add(day - 1, { what: 'goal', mode: 'perimenopause' }, day - 1);
  };

  // What she tells in the first setup was so before.
  if (chance(0.1)) add(0, { what: 'method', method: 'hormonal_iud' }, 0);
  if (chance(0.1)) add(0, { what: 'nurses', nurses: true }, 0);
  for (let count = between(2, 5); count > 0; count -= 1) {
    if (chance(0.8)) periods();
    oneOf([pregnancy, pregnancy, method, slip, pause, goal])();
  }
  periods();
  return { age, cycle, ...(chance(0.5) && { toldLength: cycle }), facts };
}
