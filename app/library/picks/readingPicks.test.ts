/*
 * Checks which articles `readingPicks` chooses, and in what order, from a small fixed library.
 * Most cases go through `picked`, which turns a stage and a cycle into a `HerReading` with the
 * real `lifeReading`, so both modules are tested together. The tables vary stage, cycle, logged
 * labels and interests; the later tests add finished articles and an underage reader. All days are
 * counted from one fixed `today`, so the results don't depend on the clock.
 */
import type { ReadingEntry } from 'domain/api/content';
import type { CycleSnapshot } from 'domain/api/cycle';
import { addDateDays } from 'domain/dateKeys';
import type { ExperienceMode } from 'domain/experience';
import { type Life, type LifeStage, pregnancyOn } from 'domain/life/stage';
import { cycleSnapshot } from '@/testing/cycleSnapshot';
import { lifeReading } from './lifeReading';
import { readingPicks } from './readingPicks';

/**
 * Holds just the fields that choosing needs, hence the cast. A single topic may be given without
 * an array, as `flat` evens out both forms.
 */
const article = (
  id: string,
  categoryId: string,
  topics: string | string[],
  weeks?: [number, number],
) =>
  ({
    ...{ id, categoryId, topics: [topics].flat(), format: 'article' },
    pregnancyWeeks: weeks && { from: weeks[0], to: weeks[1] },
  }) as ReadingEntry;

const entries = [
  article('KQ001', 'C01', 'cycle-basics'),
  article('KQ003', 'C01', 'missed-period'),
  article('KQ006', 'C01', 'spotting'),
  article('KQ032', 'C06', ['pregnancy-test', 'missed-period']),
  article('KQ021', 'C10', ['sleep', 'headache']),
  article('KQ023', 'C10', 'mental-health'),
  article('KQ031', 'C07', 'early-pregnancy', [0, 12]),
  article('KQ034', 'C07', 'pregnancy-bleeding', [0, 42]),
  article('KQ039', 'C07', 'antenatal-care', [20, 42]),
  article('KQ040', 'C07', 'birth-preparation', [28, 42]),
  article('KQ042', 'C08', 'postpartum'),
  article('KQ043', 'C08', 'postpartum-mood'),
  article('KQ044', 'C08', 'pregnancy-loss'),
  article('KQ045', 'C09', 'menopause'),
  article('KQ057', 'C12', 'contraception'),
  article('KQ058', 'C12', 'combined-pill'),
];

const today = '2026-06-10';
/** As far as reading asks for it. */
const cycle = (periodStart: string | null) => cycleSnapshot({ prediction: { periodStart } });
/**
 * The next period is 17 days ahead, which makes `missed-period` untimely: KQ003 stays away unless
 * she logs a late period.
 */
const forecast = cycle('2026-06-27');
/**
 * Expected three days before `today`, so the period is late and KQ003 comes up without anything
 * logged.
 */
const late = cycle('2026-06-07');
const paused = cycle(null);
/**
 * A whole year lies between the last period and the start of this time, and with no end it still
 * runs on `today`.
 */
const [start, lastPeriod] = ['2025-06-01', '2024-06-01'];
const yearWithout = cycleSnapshot({
  times: [{ kind: 'yearWithoutRecord', start, end: null, lastPeriod }],
});

// A row holds the stage, the cycle, what she logged, her interests and the ids in their exact
// order. In the second row the late period brings KQ003, the interest in sleep KQ021, and the
// mode's own categories fill the last of three places with KQ001.
test.each<[LifeStage, CycleSnapshot, string[], string[], string[]]>([
  ['ownCycle', forecast, [], ['سلامت خواب'], ['KQ021', 'KQ001', 'KQ006']],
  ['ownCycle', late, [], ['سلامت خواب'], ['KQ003', 'KQ021', 'KQ001']],
  // What she logged is answered, however far the next period, and whatever she lives with.
  ['ownCycle', forecast, ['خط کم‌رنگ'], [], ['KQ032', 'KQ001', 'KQ006']],
  ['ownCycle', forecast, ['دیرکرد پریود'], [], ['KQ003', 'KQ001', 'KQ006']],
  ['combinedPill', paused, ['خط کم‌رنگ'], [], ['KQ058', 'KQ032', 'KQ006']],
  ['positiveTest', paused, ['خستگی', 'دل‌درد'], [], ['KQ034', 'KQ031', 'KQ023']],
  ['positiveTest', paused, ['سرگیجه'], [], ['KQ034', 'KQ031', 'KQ023']],
  // No words on periods for the bleeding of these days, and nothing for old interests.
  ['afterLoss', paused, ['لکه‌بینی', 'غمگین'], ['روش‌های جلوگیری'], ['KQ044', 'KQ023']],
  ['sinceLoss', paused, ['خط کم‌رنگ'], [], ['KQ044', 'KQ032', 'KQ023']],
  ['sinceBirth', paused, ['لکه‌بینی'], ['سلامت خواب'], ['KQ042', 'KQ043', 'KQ023']],
  // Nor on the headaches of other days: after a birth they may mean danger.
  ['afterBirth', paused, ['سردرد'], [], ['KQ042', 'KQ043', 'KQ023']],
  ['breastfeedingWithPeriods', paused, ['لکه‌بینی'], [], ['KQ006', 'KQ003']],
  ['combinedPill', paused, [], [], ['KQ058', 'KQ006']],
  // Its words on spotting between two periods would soothe where a doctor has to look.
  ['pastMenopause', paused, ['لکه‌بینی'], [], ['KQ045', 'KQ021', 'KQ023']],
  ['awaitingPeriod', yearWithout, ['لکه‌بینی'], [], ['KQ045', 'KQ001', 'KQ003']],
])('what there is to read: %s', (stage, snapshot, symptoms, interests, expected) => {
  expect(picked('cycle', { stage }, { snapshot, symptoms, interests })).toEqual(expected);
});

test.each([
  // days of pregnancy, logged, then what is read
  [38 * 7, [], ['KQ021', 'KQ040', 'KQ039']],
  [38 * 7, ['خستگی', 'لکه‌بینی'], ['KQ034', 'KQ021', 'KQ040']],
  [30 * 7, ['سردرد'], ['KQ034', 'KQ021', 'KQ040']],
  // Whoever hasn't told how it ended reads neither about a growing child nor about losing one.
  [303, [], ['KQ023']],
])('what there is to read on day %p of a pregnancy', (days, symptoms, expected) => {
  // The last period is counted back from `today`, so 266 days put her at the start of week 38.
  const life = pregnancyOn(
    { pregnancyDating: null, lastMenstrualPeriod: addDateDays(today, -days) },
    today,
  );
  // 210 days give week 30, and 300 still give 42. From 301 on there is no week, so `readingPicks`
  // turns from the articles of a week to the categories of her mode.
  const week = days < 301 ? Math.floor(days / 7) : undefined;
  // An interest from before the pregnancy brings nothing during it.
  expect(picked('pregnancy', life, { symptoms, week, interests: ['سلامت خواب'] })).toEqual(
    expected,
  );
});

test('what she has read makes room for the next, unless it answers what she logged', () => {
  const read = (...finished: string[]) =>
    picked(
      'cycle',
      { stage: 'changingCycle' },
      { snapshot: late, symptoms: ['لکه‌بینی'], interests: [], finished: new Set(finished) },
    );
  expect(read()).toEqual(['KQ045', 'KQ006', 'KQ003']);
  // KQ006 keeps its place though it is read, because it answers the logged spotting. KQ045 moves
  // behind the unread KQ003 and returns only because nothing else unread is left for the third
  // place.
  expect(read('KQ045', 'KQ006', 'KQ001')).toEqual(['KQ006', 'KQ003', 'KQ045']);
});

test('a girl is offered nothing on desire or contraception, but an answer to what she logged', () => {
  // The last argument makes her underage. That adds the adult topics to `untimely` but not to
  // `unfit`, and answers to what she logged heed only `unfit`.
  const life = lifeReading({ stage: 'ownCycle' }, forecast, today, true);
  // All three articles share one category, so only their topics can keep one out.
  const read = (symptoms: string[]) =>
    readingPicks(
      [
        article('KQ054', 'C01', 'sexual-desire'),
        article('KQ059', 'C01', ['emergency-contraception', 'contraception']),
        article('KQ001', 'C01', 'cycle-basics'),
      ],
      { mode: 'cycle', life, symptoms, interests: [], finished: new Set() },
    ).map(({ entry }) => entry.id);
  expect([read([]), read(['رابطه بدون محافظت'])]).toEqual([['KQ001'], ['KQ059', 'KQ001']]);
});

type Day = {
  snapshot?: CycleSnapshot;
  symptoms: string[];
  interests: string[];
  week?: number;
  finished?: Set<string>;
};

/**
 * The cycle goes to `lifeReading` alone; the rest of the day is spread last, so its `finished`
 * replaces the empty set. Only ids come back: reasons aren't compared.
 */
function picked(mode: ExperienceMode, life: Life, { snapshot, ...day }: Day) {
  const reader = {
    mode,
    life: lifeReading(life, snapshot, today),
    finished: new Set<string>(),
    ...day,
  };
  return readingPicks(entries, reader).map(({ entry }) => entry.id);
}
