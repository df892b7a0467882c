/*
 * Pins down how a told dating becomes an anchor, how revisions become ranges of pregnancy, and
 * which days those ranges block. The dating tests work from one fixed today, so every expected age
 * can be counted by hand. The range tests build small histories of revisions, run them through
 * pregnancyPeriodRanges and compare whole results, so an extra or missing range fails as well.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDateDays } from '../dateKeys';
import {
  type ContextRevision,
  datingAnchor,
  gestationalAge,
  isBleedingAfterPregnancy,
  isPeriodDateBlocked,
  type PregnancyDating,
  pregnancyAnchor,
  pregnancyPeriodRanges,
  validPregnancyDating,
} from './pregnancy';

const today = '2024-03-23';

test('every way of dating leads to the same anchor', () => {
  const datings: PregnancyDating[] = [
    { method: 'lmp', date: '2024-01-10' },
    { method: 'due_date', date: '2024-10-16' },
    { method: 'gestational_age', weeks: 10, days: 3, asOf: today },
  ];
  // 2024-10-16 less 280 days, and 2024-03-23 less 10 × 7 + 3 = 73 days, both come to 2024-01-10.
  for (const dating of datings) assert.equal(datingAnchor(dating), '2024-01-10', dating.method);
  assert.deepEqual(gestationalAge('2024-01-10', today), {
    weeks: 10,
    days: 3,
    elapsed: 73,
    dueDate: '2024-10-16',
  });
  assert.equal(gestationalAge('2024-01-10', '2024-01-09'), null);
});

test('an unknown dating hides an older last period', () => {
  const lastMenstrualPeriod = '2024-01-10';
  assert.equal(pregnancyAnchor({ lastMenstrualPeriod }), lastMenstrualPeriod);
  // A dating that is present wins even when it yields no anchor; the last period counts only where
  // there is no dating at all.
  const pregnancyDating = { method: 'unknown' } as const;
  assert.equal(pregnancyAnchor({ lastMenstrualPeriod, pregnancyDating }), undefined);
});

test('a pregnancy is at most 300 days old and never ahead', () => {
  const lmp = (days: number) => ({ method: 'lmp', date: addDateDays(today, days) }) as const;
  const due = (days: number) => ({ method: 'due_date', date: addDateDays(today, days) }) as const;
  const age = (weeks: number, days: number, asOf = today) =>
    ({ method: 'gestational_age', weeks, days, asOf }) as const;
  // Each stands on a limit: due in 280 days puts the anchor on today, due 20 days ago puts it 300
  // days back, and 42 weeks and 6 days are 300 days too.
  const valid = [lmp(0), lmp(-300), due(280), due(-20), age(42, 6), { method: 'unknown' } as const];
  // One step past each limit. The last has an anchor only six days back and is refused solely
  // because its asOf lies after today.
  const invalid = [
    ...[lmp(1), lmp(-301), due(281), due(-21)],
    ...[age(43, 0), age(10, 7), age(1, 0, addDateDays(today, 1))],
  ];
  for (const dating of valid)
    assert.ok(validPregnancyDating(dating, today), JSON.stringify(dating));
  for (const dating of invalid) {
    assert.ok(!validPregnancyDating(dating, today), JSON.stringify(dating));
  }
});

test('periods are blocked from the start of a pregnancy to its end', () => {
  const context = (revision: number, mode: string, effectiveFrom: string): ContextRevision => ({
    revision,
    mode,
    lifeStage: mode === 'pregnancy' ? mode : 'natural',
    effectiveFrom,
  });
  // Newest first on purpose: the order of the revision numbers counts, not that of the list.
  const pregnant = [context(2, 'pregnancy', '2024-01-01'), context(1, 'cycle', '2023-01-01')];
  const after = context(3, 'cycle', '2024-10-01');
  const ranges = (pregnancyExit?: ContextRevision['pregnancyExit']) =>
    pregnancyPeriodRanges([...pregnant, { ...after, pregnancyExit }]);
  const start = '2024-01-01';

  assert.deepEqual(pregnancyPeriodRanges(pregnant), [{ start, end: null }]);
  // Without an exit the range closes on the day before the next context takes effect, and carries
  // no ending.
  assert.deepEqual(ranges(), [{ start, end: '2024-09-30' }]);
  assert.deepEqual(ranges({ reason: 'birth', date: '2024-09-20' }), [
    { start, end: '2024-09-20', ending: 'birth' },
  ]);
  assert.deepEqual(ranges({ reason: 'ended', date: '2023-12-31' }), []);

  // She told the app in the seventh week; the days of her last period stay free.
  const dated = { ...context(2, 'pregnancy', start), lastMenstrualPeriod: '2023-11-20' };
  // 14 days after 2023-11-20 is 2023-12-04, which is earlier than the day she told the app and so
  // becomes the start.
  assert.deepEqual(pregnancyPeriodRanges([dated]), [{ start: '2023-12-04', end: null }]);
  const atOnce = { ...after, effectiveFrom: start };
  assert.deepEqual(pregnancyPeriodRanges([dated, atOnce]), [], 'chosen and left on one day');

  const wrong = { ...after, pregnancyExit: { reason: 'ended', date: '2024-09-20' } } as const;
  const again = { ...dated, revision: 4, effectiveFrom: '2024-10-01' };
  const right = {
    ...after,
    revision: 5,
    pregnancyExit: { reason: 'birth', date: '2024-09-18' },
  } as const;
  // Revision 4 opens a second pregnancy with the same start. Its range overlaps the first one, so
  // it replaces it instead of standing beside it.
  assert.deepEqual(
    pregnancyPeriodRanges([dated, wrong, again, right]),
    [{ start: '2023-12-04', end: '2024-09-18', ending: 'birth' }],
    'its end was told wrongly at first',
  );
  const corrected = { ...right, revision: 4 };
  // Revision 5 brings no exit of its own and must not wipe out the birth told in revision 4.
  assert.deepEqual(
    pregnancyPeriodRanges([dated, wrong, corrected, { ...after, revision: 5 }]),
    [{ start: '2023-12-04', end: '2024-09-18', ending: 'birth' }],
    'and put right afterwards',
  );

  const lostOn = (date: string): ContextRevision['pregnancyExit'] => ({ reason: 'ended', date });
  const earlier = { ...context(4, 'pregnancy', '2022-05-01') };
  // A loss on the very day of the start still leaves a range of one day; the result is sorted by
  // start, not by when it was told.
  assert.deepEqual(
    pregnancyPeriodRanges([
      ...[...pregnant, { ...after, pregnancyExit: lostOn('2024-01-09') }],
      ...[earlier, { ...after, revision: 5, pregnancyExit: lostOn('2022-05-01') }],
    ]).map(({ end }) => end),
    ['2022-05-01', '2024-01-09'],
    'an earlier one, told later',
  );

  // This range has no ending, so no bleeding is excused and its last day stays blocked.
  const blocked = ['2023-12-31', '2024-01-01', '2024-09-20', '2024-09-21'].map((day) =>
    isPeriodDateBlocked(day, [{ start, end: '2024-09-20' }]),
  );
  assert.deepEqual(blocked, [false, true, true, false]);
});

test('bleeding comes from a pregnancy for three weeks, and for six once a child was born', () => {
  const end = '2024-09-20';
  const lastDay = (weeks: number, ending: 'birth' | 'ended') => {
    // A range begins two weeks after the anchor, hence weeks - 2: a loss at 9 weeks lies 49 days
    // after the start, one at 30 weeks 196, on either side of the limit of 126.
    const range = { start: addDateDays(end, -(weeks - 2) * 7), end, ending };
    const days = Array.from({ length: 60 }, (_, day) => day);
    return days.findLast((day) => isBleedingAfterPregnancy(addDateDays(end, day), [range]));
  };
  assert.deepEqual(
    [lastDay(9, 'ended'), lastDay(30, 'ended'), lastDay(39, 'birth')],
    [21, 42, 42],
    'a stillborn child is born too',
  );
});
