import type { AccountContext, AccountContextChange } from 'domain/api/account';
import type { CycleSnapshot } from 'domain/api/cycle';
import type { PartnerSharedView } from 'domain/api/partner';
import { doubtfulDays, startsToSave } from 'domain/cycle/periodStarts';
import { isPeriodDateBlocked } from 'domain/cycle/pregnancy';
import { addDateDays, type DateKey, daysBetween } from 'domain/dateKeys';
import { bleedingOn, meanings, urgentAdviceOn } from 'domain/life/meanings';
import { nextContext } from './account/contexts';
import { backgroundOf } from './cycle/background';
import { emptyJournal, type Journal, saveDays } from './cycle/journal';
import { cycleSnapshot } from './cycle/snapshot';
import type { Pool } from './db/pool';
import { packJson } from './http/compression';
import { readSharedView } from './partner/sharedView';

/** All that Kelva holds of her. */
type Told = {
  contexts: AccountContext[];
  journal: Journal;
  tests: Map<number, TestResult>;
} & Pick<Life, 'age' | 'toldLength'>;

// Everything that asks Kelva's rules stands in these three functions.

function snapshotOf({ contexts, journal, tests, age, toldLength }: Told, today: number) {
  const newest = [...tests].sort(([one], [other]) => other - one).find(([, is]) => is !== 'faint');
  const answers = { birthYearJalali: 1400 - age, cycleLength: toldLength };
  const positiveTest = newest?.[1] === 'positive' ? dateOf(newest[0]) : null;
  const background = backgroundOf(answers, contexts, positiveTest);
  return { background, snapshot: cycleSnapshot(journal, background, 1, dateOf(today)) };
}

/** What stands before her when she bleeds today. */
function readingOf(snapshot: CycleSnapshot, today: number) {
  const { life, prediction, history } = snapshot;
  const { insteadOfForecast, reading, forDoctor } = meanings[life.stage];
  return {
    snapshot,
    stage: life.stage,
    urgent: urgentAdviceOn(dateOf(today), snapshot),
    advice: bleedingOn(dateOf(today), snapshot).advice,
    words: [insteadOfForecast, forDoctor(life), life.maternity?.stage, ...reading.first].join(),
    /** How many days her next cycle takes, from which day on. */
    forecast: prediction.periodStart && {
      from: dayOf(prediction.anchorStart as DateKey),
      length: prediction.estimatedLength as number,
    },
    counted: history.flatMap((cycle) =>
      cycle.current || cycle.leftOut ? [] : [{ from: dayOf(cycle.start), length: cycle.length }],
    ),
  };
}

/** What he sees to whom she shows her cycle and her fertile days. */
function companionOf(told: Told, today: number): Promise<PartnerSharedView> {
  const { contexts } = told;
  const rows = {
    'read-contexts': contexts.map((all) => ({
      ...all,
      contextId: all.id,
      contextRevision: all.revision,
    })),
    'read-cycle-snapshot': [{ snapshot: packJson(snapshotOf(told, today).snapshot) }],
  };
  const pool = {
    query: async (query: string | { name: keyof typeof rows }) => ({
      rows: typeof query === 'string' ? [{ scopes: ['cycle', 'fertility'] }] : rows[query.name],
    }),
  };
  return readSharedView(pool as unknown as Pool, '', new Date(`${dateOf(today)}T08:00:00Z`));
}

/** Days are counted from the one on which she met Kelva. */
const firstDay = '2021-06-10';
export const dateOf = (day: number): DateKey => addDateDays(firstDay, day);
const dayOf = (date: DateKey) => daysBetween(firstDay, date);

type TestResult = 'positive' | 'faint' | 'negative';
type Method = AccountContext['hormonalMethod'];
type What = { isSlip?: true } & WhatHappened;
type WhatHappened =
  | { what: 'period' | 'other blood'; days: number }
  | { what: 'test'; result: TestResult }
  /** From now on she follows a pregnancy; `on` is the first day of her last period, if she dates it. */
  | { what: 'pregnancy'; isDated: boolean }
  | { what: 'birth'; nurses: boolean }
  | { what: 'loss' | 'no pregnancy' | 'right day of the end' | 'weaned' }
  | { what: 'method'; method: Method }
  | { what: 'goal'; mode: 'cycle' | 'ttc' };
/** Something that happened on a day and was told on the same or a later one. */
export type Fact = What & { on: number; told: number };
export type Life = { age: number; cycle: number; toldLength?: number; facts: Fact[] };

export const runOf = (fact: Fact) => {
  const isBlood = fact.what === 'period' || fact.what === 'other blood';
  return isBlood ? { from: fact.on, to: fact.on + fact.days - 1 } : undefined;
};

/** Tells Kelva what she has told by the end of the day, as her phone would, and reads the answers. */
export function live({ facts, ...known }: Life, today: number) {
  const told: Told = { ...known, contexts: [], journal: emptyJournal, tests: new Map() };
  const account = {
    mode: 'cycle' as AccountContext['mode'],
    method: 'none' as Method,
    baby: false,
  };

  const save = (day: number, more: Partial<AccountContextChange> = {}) => {
    const { mode, method, baby } = account;
    const current = told.contexts.at(-1);
    const isPregnant = mode === 'pregnancy';
    const hormonalMethod = isPregnant ? 'none' : method;
    const natural = baby ? 'breastfeeding' : 'natural';
    const lifeStage = isPregnant ? mode : method === 'none' ? natural : 'hormonal';
    const goesOn =
      current?.mode === mode &&
      current.lifeStage === lifeStage &&
      current.hormonalMethod === hormonalMethod;
    const effectiveFrom = goesOn ? current.effectiveFrom : dateOf(day);
    const expectedRevision = current?.revision ?? 0;
    const stage = { mode, lifeStage, hormonalMethod } as const;
    const change = { ...stage, effectiveFrom, expectedRevision, ...more };
    const revision = expectedRevision + 1;
    const next = nextContext(told.contexts, change, { revision, today: dateOf(day) });
    if (next !== current) told.contexts.push(next);
  };

  const mark = (from: number, to: number, day: number) => {
    const { background, snapshot } = snapshotOf(told, day);
    const { periodDays, episodes, periodBlockedRanges: blockedRanges } = snapshot;
    const recorded = {
      days: periodDays,
      starts: episodes.map(({ start }) => start),
      blockedRanges,
    };
    const added = daysFrom(from, to).filter((date) => !isPeriodDateBlocked(date, blockedRanges));
    const days = [...new Set([...periodDays, ...added])].sort();
    const isPeriod = (date: DateKey) =>
      facts.some(({ what, on }) => what === 'period' && dateOf(on) === date);
    const answers = Object.fromEntries(
      doubtfulDays(days, recorded).map((date) => [date, isPeriod(date) ? 'new' : 'same'] as const),
    );
    const starts = startsToSave(days, recorded, answers);
    told.journal = saveDays(told.journal, { days, starts }, background, dateOf(day));
  };

  const tell = (fact: Fact) => {
    const { what, on, told: day } = fact;
    const isPregnant = account.mode === 'pregnancy';
    const leave = (reason: 'birth' | 'ended' | 'correction') => {
      if (!isPregnant && reason === 'correction') return;
      // Whoever never followed it has to say first that she was pregnant.
      if (!isPregnant) tell({ what: 'pregnancy', isDated: false, on, told: day });
      Object.assign(account, { mode: 'cycle', method: 'none' });
      save(day, { pregnancyExit: { reason, date: dateOf(on) } });
    };
    if (what === 'period' || what === 'other blood')
      mark(on, Math.min(on + fact.days - 1, day), day);
    else if (what === 'test') told.tests.set(on, fact.result);
    else if (what === 'loss') leave('ended');
    else if (what === 'no pregnancy') leave('correction');
    else if (what === 'birth') {
      account.baby = fact.nurses;
      leave('birth');
    } else if (what === 'right day of the end') {
      const { pregnancyExit } = told.contexts.at(-1) ?? {};
      if (pregnancyExit) save(day, { pregnancyExit: { ...pregnancyExit, date: dateOf(on) } });
    } else if (what === 'pregnancy' && !isPregnant) {
      account.mode = 'pregnancy';
      const lmp = { method: 'lmp', date: dateOf(on) } as const;
      save(day, { pregnancyDating: fact.isDated ? lmp : { method: 'unknown' } });
    } else if (!isPregnant) {
      if (what === 'weaned') account.baby = false;
      if (what === 'method') account.method = fact.method;
      if (what === 'goal') account.mode = fact.mode;
      save(day);
    }
  };

  save(0);
  const steps = facts.flatMap((fact) => {
    const end = Math.min(runOf(fact)?.to ?? fact.told, today);
    return end > fact.told ? [fact, { ...fact, told: end }] : [fact];
  });
  for (const fact of steps.sort((one, other) => one.told - other.told))
    if (fact.told <= today) tell(fact);
  return {
    ...readingOf(snapshotOf(told, today).snapshot, today),
    companion: () => companionOf(told, today),
  };
}
const daysFrom = (from: number, to: number) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => dateOf(from + index));

/** A life of some years; the same seed gives the same one. */
export function randomLife(seed: number): Life {
  let state = (seed * 69621 * 7919) % 2147483647;
  const random = () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
  const between = (least: number, most: number) =>
    least + Math.floor(random() * (most - least + 1));
  const chance = (share: number) => random() < share;
  const late = () => (chance(0.7) ? 0 : between(1, 20));

  const cycle = between(26, 32);
  const facts: Fact[] = [];
  const add = (on: number, what: What, told = on + late()) => {
    facts.push({ ...what, on, told: Math.max(told, on, 0) });
  };
  /** The day on which her next period is due, unless something comes between. */
  let day = between(-30, 0);

  const periods = () => {
    for (let count = between(1, 6); count > 0; count -= 1) {
      // Now and then she forgets one.
      if (chance(0.95)) add(day, { what: 'period', days: between(3, chance(0.1) ? 14 : 7) });
      day += cycle + between(-1, 1);
    }
  };
  const pregnancy = () => {
    const lmp = day - cycle;
    const isLost = chance(0.6);
    const end = lmp + (isLost ? between(35, 120) : between(255, 290));
    for (let count = between(0, 2); count > 0; count -= 1) {
      const on = lmp + between(24, 60);
      if (on < end) add(on, { what: 'test', result: on < lmp + 28 ? 'faint' : 'positive' });
    }
    if (chance(0.5))
      add(between(lmp + 30, Math.min(end - 5, lmp + 80)), {
        what: 'other blood',
        days: between(1, 4),
      });
    const told = end + late();
    const isFollowed = chance(0.7);
    const isDated = chance(0.6);
    if (isFollowed) add(lmp, { what: 'pregnancy', isDated }, between(lmp + 30, told));
    const nurses = !isLost && chance(0.7);
    if (isFollowed) {
      const wrong = chance(0.2) && told > end ? end + between(1, told - end) : end;
      add(wrong, isLost ? { what: 'loss' } : { what: 'birth', nurses }, told);
      if (wrong !== end) add(end, { what: 'right day of the end' }, told + between(0, 9));
    }
    add(end, { what: 'other blood', days: isLost ? between(4, 14) : between(20, 40) });
    if (isLost && chance(0.4))
      add(end + between(7, 34), { what: 'test', result: chance(0.5) ? 'negative' : 'positive' });
    if (chance(0.2)) add(end + between(18, 24), { what: 'other blood', days: 1 });
    day = end + (nurses ? between(90, 300) : between(28, 60));
    if (isFollowed && nurses) add(day + between(0, 200), { what: 'weaned' });
  };
  const method = () => {
    const names = ['combined', 'progestin', 'implant_injection', 'hormonal_iud'] as const;
    const from = day - between(0, cycle - 1);
    add(from, { what: 'method', method: names[between(0, 3)] as Method }, from);
    const until = from + between(60, 700);
    for (day = from + between(10, 40); day < until; day += between(20, 90))
      if (chance(0.3)) add(day, { what: 'other blood', days: between(1, 6) });
    add(until, { what: 'method', method: 'none' }, until);
    day = until + between(6, 60);
  };
  const pause = () => {
    day += between(cycle, 500);
  };
  /** She taps something and takes it back on the same or the next day. */
  const slip = () => {
    const on = Math.max(0, day - between(0, 5));
    const back = on + between(0, 1);
    if (chance(0.5)) {
      add(on, { what: 'method', method: 'hormonal_iud', isSlip: true }, on);
      add(back, { what: 'method', method: 'none', isSlip: true }, back);
    } else {
      add(on, { what: 'pregnancy', isDated: false, isSlip: true }, on);
      add(back, { what: 'no pregnancy', isSlip: true }, back);
    }
  };

  periods();
  for (let count = between(1, 4); count > 0; count -= 1) {
    const chapters = [periods, pregnancy, pregnancy, method, pause, slip];
    chapters[between(0, 5)]?.();
    periods();
  }
  return {
    age: chance(0.7) ? between(15, 44) : between(45, 58),
    cycle,
    toldLength: chance(0.5) ? cycle : undefined,
    facts,
  };
}
