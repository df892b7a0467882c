import assert from 'node:assert/strict';
import { test } from 'node:test';
import { dateFromDay } from '../dateKeys';
import {
  doubtfulDays,
  type RecordedPeriods,
  reviewPeriodStarts,
  startsToSave,
} from './periodStarts';

/** Days are numbers here, so that the gaps can be seen. */
const keys = (...days: number[]) => days.map((day) => dateFromDay(20_000 + day));

function review(chosen: number[], recorded: number[] = [], loaded: number[] = []) {
  return reviewPeriodStarts(keys(...chosen), keys(...recorded), {}, keys(...loaded));
}

test('gaps decide: up to 2 days one period, from 15 days a new one, else she is asked', () => {
  const cases: [number[], number[], number[]][] = [
    [[5, 1, 3, 3], [1], []],
    [[1, 4], [1], [4]],
    [[1, 15], [1], [15]],
    [[1, 16], [1, 16], []],
  ];
  for (const [chosen, starts, ambiguous] of cases) {
    assert.deepEqual(review(chosen), { starts: keys(...starts), ambiguous: keys(...ambiguous) });
  }
});

test('her answers settle the doubtful days', () => {
  const [day = ''] = keys(8);
  const starts = (answer: 'same' | 'new') =>
    reviewPeriodStarts(keys(1, 8), [], { [day]: answer }).starts;
  assert.deepEqual(starts('same'), keys(1));
  assert.deepEqual(starts('new'), keys(1, 8));
});

test('recorded periods keep their starts unless new days reach them', () => {
  // chosen, recorded starts, loaded, starts
  const cases: [string, number[], number[], number[], number[]][] = [
    ['a gap that was there is not asked about', [1, 2, 10, 30], [1], [1, 2, 10], [1, 30]],
    ['new days reach a recorded start', [7, 8, 10, 11], [10], [10, 11], [7]],
    ['a new day further off does not', [6, 10, 11], [10], [10, 11], [6, 10]],
    ['two recorded periods side by side', [1, 3, 5], [1, 5], [1, 3, 5], [1, 5]],
    ['first day of the earliest period cleared', [2, 3], [1], [1, 2, 3], [2]],
    ['first day of a later period cleared', [1, 2, 30, 31], [1, 29], [1, 2, 29, 30, 31], [1, 30]],
  ];
  for (const [name, chosen, recorded, loaded, starts] of cases) {
    assert.deepEqual(
      review(chosen, recorded, loaded),
      { starts: keys(...starts), ambiguous: [] },
      name,
    );
  }
  const near = review([1, 2, 11, 12], [1, 10], [1, 2, 10, 11, 12]);
  assert.deepEqual(near.ambiguous, keys(11), 'close to the period before, she is asked');
});

test('in a time of pregnancy nothing is asked and no period added, but corrections hold', () => {
  const journal = (days: number[], starts: number[]): RecordedPeriods => {
    const [start = ''] = keys(20);
    return { days: keys(...days), starts: keys(...starts), blockedRanges: [{ start, end: null }] };
  };
  // chosen, recorded days, recorded starts, starts to save
  const cases: [string, number[], number[], number[], number[]][] = [
    ['a stray day without a start stays one', [1, 40], [1, 40], [1], [1]],
    ['a recorded start stays', [1, 40], [1, 40], [1, 40], [1, 40]],
    ['a period keeps apart from one long before', [1, 41, 42], [1, 40, 41, 42], [1, 40], [1, 41]],
    ['and from one shortly before', [19, 31, 32], [19, 30, 31, 32], [19, 30], [19, 31]],
    ['also the earliest one', [41, 42], [40, 41, 42], [40], [41]],
    ['a whole period removed', [1, 2], [1, 2, 40, 41], [1, 40], [1]],
  ];
  for (const [name, chosen, days, starts, saved] of cases) {
    const recorded = journal(days, starts);
    assert.deepEqual(doubtfulDays(keys(...chosen), recorded), [], name);
    assert.deepEqual(startsToSave(keys(...chosen), recorded, {}), keys(...saved), name);
  }
});
