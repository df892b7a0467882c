import type { AccountContext, AccountContextChange } from 'domain/api/account';
import { doubtfulDays, startsToSave } from 'domain/cycle/periodStarts';
import { isPeriodDateBlocked, pregnancyTermDays } from 'domain/cycle/pregnancy';
import { addDateDays, type DateKey, daysBetween } from 'domain/dateKeys';
import { meaningOf } from 'domain/life/meanings';
import { bleedingOn, urgentAdviceOn } from 'domain/life/recordedBleeding';
import type { DiarySign } from 'domain/life/tested';
import { nextContext } from './account/contexts';
import { backgroundOf } from './cycle/background';
import { confirmNoNewPeriod, emptyJournal, saveDays } from './cycle/journal';
import { cycleSnapshot } from './cycle/snapshot';
import { sharedViewOf } from './partner/sharedView';

const signs = ['positive', 'faint', 'negative', 'danger'] as const;
const methods = ['none', 'combined', 'progestin', 'implant_injection', 'hormonal_iud'] as const;
type What =
  | 'period'
  | 'other blood'
  | (typeof signs)[number]
  | (typeof methods)[number]
  /** From now on she follows a pregnancy: since the last period on that day, or undated. */
  | 'pregnant since'
  | 'pregnant'
  | 'loss'
  | 'birth'
  | 'birth, nursing'
  /** She follows it no longer, and an older app doesn't say why. */
  | 'left'
  /** On which that loss or birth really was. */
  | 'right day'
  | 'nursing'
  | 'weaned'
  | 'perimenopause'
  | 'no new period';
/** Something that happened on a day and was told then or later. */
export type Fact = {
  what: What;
  on: number;
  told: number;
  /** Of bleeding. */
  days?: number;
  /** The day on which she takes it back, since it was a slip. */
  back?: number;
};
export type Life = { age: number; cycle: number; toldLength?: number; facts: Fact[] };

/** Days are counted from the one on which she met Kelva. */
const firstDay = '2021-06-10';
export const dateOf = (day: number): DateKey => addDateDays(firstDay, day);
export const inOrder = (days: number[]) => [...new Set(days)].sort((one, other) => one - other);

/** The days on which she bled, up to a day. */
export const bledBy = ({ on, days = 0 }: Fact, today: number): number[] =>
  Array.from({ length: days }, (_, index) => on + index).filter((day) => day <= today);

/** She tells Kelva one thing after the other, as her phone does, and reads what stands there on some days. */
export function live({ age, toldLength, facts }: Life, days: readonly number[]) {
  let contexts: AccountContext[] = [];
  let journal = emptyJournal;
  let diary: DiarySign[] = [];
  const start = {
    mode: 'cycle' as AccountContext['mode'],
    method: 'none' as (typeof methods)[number],
    isNursing: false,
  };
  let now = start;
  const beforeSlip = new Map<Fact, typeof now>();

  const read = (day: number) => {
    const today = dateOf(day);
    const isPregnant = now.mode === 'pregnancy';
    const answers = { birthYearJalali: 1400 - age, cycleLength: toldLength };
    // In a pregnancy nobody is asked for the length of her cycles.
    const background = backgroundOf(isPregnant ? {} : answers, contexts, diary);
    const saved = { revision: 1, answers };
    const savedExperiences = { cycle: saved, perimenopause: saved };
    const owner = { journal, background, savedExperiences };
    const sharing = { scopes: ['cycle' as const, 'fertility' as const], wellbeing: null };
    const snapshot = cycleSnapshot(journal, background, 1, today);
    const { life, prediction, episodes } = snapshot;
    const { insteadOfForecast, reading, forDoctor } = meaningOf(life.stage);
    return {
      snapshot,
      isPregnant,
      /** What she reads when she bleeds today. */
      urgent: urgentAdviceOn(today, snapshot),
      advice: bleedingOn(today, snapshot).advice,
      words: [life.stage, insteadOfForecast, forDoctor(life), life.maternity?.stage, reading.first],
      /** After how many days the next period is foreseen, and what that rests on. */
      foreseen: prediction.periodStart ? prediction.estimatedLength : null,
      starts: episodes.map((episode) => daysBetween(firstDay, episode.start)),
      /** What he reads who was told of no pregnancy while it lasted, or of each. */
      companion: (wasTold = false) => {
        const toldPregnancies = wasTold ? background.contexts.map(({ id }) => id) : [];
        return sharedViewOf({ ...owner, ...sharing, toldPregnancies }, today);
      },
    };
  };

  const save = (day: number, more: Partial<AccountContextChange> = {}) => {
    const { mode, method, isNursing } = now;
    const current = contexts.at(-1);
    const isPregnant = mode === 'pregnancy';
    const natural = isNursing ? 'breastfeeding' : 'natural';
    const withoutMethod = isPregnant || mode === 'perimenopause' ? mode : natural;
    const hormonalMethod = isPregnant ? 'none' : method;
    const lifeStage: AccountContext['lifeStage'] =
      hormonalMethod === 'none' ? withoutMethod : 'hormonal';
    const told = { mode, lifeStage, hormonalMethod };
    const goesOn = Object.entries(told).every(
      ([name, value]) => current?.[name as 'mode'] === value,
    );
    const change = {
      ...(goesOn && { pregnancyDating: current?.pregnancyDating }),
      ...told,
      effectiveFrom: (goesOn && current?.effectiveFrom) || dateOf(day),
      expectedRevision: current?.revision ?? 0,
      ...more,
    };
    const at = { revision: change.expectedRevision + 1, today: dateOf(day) };
    const next = nextContext(contexts, change, at);
    if (next !== current) contexts = [...contexts, next];
  };

  const tell = (fact: Fact): void => {
    const { what, on, told: day } = fact;
    const sign = signs.find((known) => known === what);
    const method = methods.find((known) => known === what);
    const exit = contexts.at(-1)?.pregnancyExit;
    if (sign) {
      const date = dateOf(on);
      const isTest = (other: DiarySign) => other.day === date && other.sign !== 'danger';
      const others = sign === 'danger' ? diary : diary.filter((other) => !isTest(other));
      diary = [...others, { day: date, sign }].sort((a, b) => (a.day < b.day ? -1 : 1));
    } else if (what === 'no new period') {
      const { prediction, times = [] } = read(day).snapshot;
      const [anchor, through] = [prediction.anchorStart, dateOf(day)];
      if (anchor) journal = confirmNoNewPeriod(journal, { anchor, through }, times, through);
    } else if (what === 'right day') {
      if (exit) save(day, { pregnancyExit: { ...exit, date: dateOf(on) } });
    } else if (what === 'loss' || what === 'birth' || what === 'birth, nursing') {
      // Whoever never followed it has to say first that she was pregnant.
      if (now.mode !== 'pregnancy') tell({ ...fact, what: 'pregnant' });
      const isNursing = what === 'loss' ? now.isNursing : what === 'birth, nursing';
      now = { mode: 'cycle', method: 'none', isNursing };
      const reason = what === 'loss' ? 'ended' : 'birth';
      save(day, { pregnancyExit: { reason, date: dateOf(on) } });
    } else if (what === 'left') {
      now = { ...now, mode: 'cycle' };
      save(day);
    } else if (now.mode === 'pregnancy') {
      // Nothing else is asked then.
    } else if (what === 'pregnant') {
      now = { ...now, mode: 'pregnancy' };
      save(day, { pregnancyDating: { method: 'unknown' } });
    } else if (what === 'pregnant since') {
      now = { ...now, mode: 'pregnancy' };
      const due = { method: 'due_date', date: dateOf(on + pregnancyTermDays) } as const;
      save(day, { pregnancyDating: on % 2 ? due : { method: 'lmp', date: dateOf(on) } });
    } else {
      if (method) now = { ...now, method };
      if (what === 'nursing' || what === 'weaned') now = { ...now, isNursing: what === 'nursing' };
      if (what === 'perimenopause') now = { ...now, mode: what };
      save(day);
    }
  };

  const takeBack = (fact: Fact, day: number) => {
    const before = beforeSlip.get(fact) ?? now;
    const wasNone = before.mode !== now.mode;
    now = before;
    save(day, wasNone ? { pregnancyExit: { reason: 'correction', date: dateOf(day) } } : {});
  };

  /** She marks all days that she has bled by now; whether it is a new period, only she can say. */
  const mark = (day: number) => {
    const bled = facts.flatMap((fact) => (fact.told <= day ? bledBy(fact, day).map(dateOf) : []));
    const marked = new Set(journal.days);
    if (bled.every((date) => marked.has(date))) return;
    const { periodDays, episodes, periodBlockedRanges, times = [] } = read(day).snapshot;
    const open = bled.filter((date) => !isPeriodDateBlocked(date, periodBlockedRanges));
    const chosen = [...new Set([...periodDays, ...open])].sort();
    const starts = episodes.map((episode) => episode.start);
    const recorded = { days: periodDays, starts, blockedRanges: periodBlockedRanges };
    const begun = new Set(facts.map(({ what, on }) => what === 'period' && dateOf(on)));
    const answers = doubtfulDays(chosen, recorded).map(
      (date) => [date, begun.has(date) ? 'new' : 'same'] as const,
    );
    const sent = startsToSave(chosen, recorded, Object.fromEntries(answers));
    journal = saveDays(journal, { days: chosen, starts: sent }, times, dateOf(day));
  };

  const last = Math.max(...days);
  const turns = facts.flatMap((fact) => [
    fact.told,
    fact.back ?? 0,
    ...bledBy(fact, last)
      .slice(-1)
      .filter((day) => day > fact.told),
  ]);
  const reads: ReturnType<typeof read>[] = [];
  save(0);
  for (const day of inOrder([...turns, ...days]).filter((turn) => turn <= last)) {
    for (const fact of facts) {
      if (fact.told === day && fact.back !== undefined) beforeSlip.set(fact, now);
      if (fact.told === day && !fact.days) tell(fact);
      if (fact.back === day) takeBack(fact, day);
    }
    mark(day);
    if (days.includes(day)) reads.push(read(day));
  }
  return reads;
}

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
  const add = (on: number, what: What, more: Partial<Fact> = {}) => {
    const told = Math.max(0, on, more.told ?? on + (chance(0.7) ? 0 : between(1, 20)));
    facts.push({ what, on, ...more, told });
  };
  /** The day on which her next period begins, unless something comes between. */
  let day = between(-30, 0);

  const periods = () => {
    for (let count = between(1, 5); count > 0; count -= 1) {
      add(day, 'period', { days: chance(0.1) ? 14 : between(3, 7) });
      day += cycle + between(-1, 1);
    }
  };
  const pregnancy = () => {
    if (age > 50) return;
    const isLost = chance(0.6);
    const lastPeriod = day - cycle;
    const end = lastPeriod + (isLost ? between(32, 150) : between(255, 290));
    const onTheWay = () => between(lastPeriod + 24, Math.min(end, lastPeriod + 80));
    some(() => add(onTheWay(), oneOf(['positive', 'positive', 'faint', 'danger'])));
    some(() => add(onTheWay(), 'other blood', { days: between(1, 4) }));
    const follow = (told: number) =>
      add(lastPeriod, oneOf(['pregnant', 'pregnant since']), { told });
    const isFollowed = chance(0.5);
    if (isFollowed) follow(onTheWay());
    add(end, 'other blood', { days: isLost ? between(4, 14) : between(20, 40) });
    const told = end + oneOf([0, 0, between(1, 20)]);
    const named = chance(0.8) ? end : between(end, told);
    const isNursing = !isLost && chance(0.7);
    const isTold = !isLost || chance(0.6);
    const birth = isNursing ? 'birth, nursing' : 'birth';
    if (isTold) add(named, isLost ? 'loss' : birth, { told });
    if (isTold && named !== end) add(end, 'right day', { told: told + between(0, 5) });
    if (!isTold && isFollowed) add(end, 'left', { told: told + 1 });
    // The next scan may show that it goes on.
    if (isLost && chance(0.05)) follow(told + 6);
    some(() => add(end + between(7, 40), oneOf(['positive', 'negative'])));
    if (chance(0.3)) add(end + between(15, 40), 'other blood', { days: between(1, 3) });
    day = end + (isNursing ? between(90, 300) : between(28, 60));
    if (!isNursing) return;
    // Until then her periods come seldom.
    some(() => {
      add(day, 'period', { days: between(3, 7) });
      day += between(40, 110);
    });
    add(day, 'weaned');
  };
  const method = () => {
    const begun = day - between(1, cycle);
    const until = begun + between(60, 700);
    add(begun, oneOf(methods), { told: begun });
    add(until, 'none', { told: until });
    some(() => add(between(begun, until), 'other blood', { days: between(1, 6) }));
    day = until + between(3, 60);
  };
  const slip = () => {
    const told = Math.max(0, day - 3);
    add(told, oneOf(['hormonal_iud', 'pregnant', 'nursing']), { told, back: told + between(0, 1) });
    periods();
  };
  /** She forgets to record a period, or many. */
  const pause = () => {
    day += oneOf([cycle, between(cycle, 500)]);
    if (chance(0.3)) add(day - 1, 'no new period', { told: day - 1 });
  };
  const change = () => add(day - 1, age < 45 ? 'none' : 'perimenopause', { told: day - 1 });

  // What she tells in the first setup was so before.
  if (chance(0.2)) add(0, 'nursing', { told: 0 });
  if (chance(0.2)) add(0, oneOf(methods), { told: 0 });
  for (let count = between(2, 5); count > 0; count -= 1) {
    if (chance(0.8)) periods();
    oneOf([pregnancy, pregnancy, method, slip, pause, change])();
  }
  periods();
  // What she tells right beside a slip could be its correction.
  const isClear = (slip: Fact) =>
    facts.every((fact) => fact === slip || fact.days || Math.abs(fact.told - slip.told) > 2);
  const kept = facts.filter((fact) => fact.back === undefined || isClear(fact));
  kept.sort((one, other) => one.told - other.told);
  return { age, cycle, toldLength: chance(0.5) ? cycle : undefined, facts: kept };
}
