import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { BlockedRange } from '../cycle/pregnancy';
import { addDateDays } from '../dateKeys';
import { bleedingOn, meaningOf, urgentAdviceOn } from './meanings';
import type { Life } from './stage';

const today = '2026-06-10';
const ago = (days: number) => addDateDays(today, -days);

test('bleeding is a period, but for what came from a pregnancy or after a year without', () => {
  const birth: BlockedRange = { start: ago(300), end: ago(30), ending: 'birth' };
  const pregnancy: BlockedRange = { start: ago(60), end: null };
  const year: Life = { stage: 'yearWithoutRecord', since: ago(400) };
  const cases: [string, Life, BlockedRange[], number, string][] = [
    ['her cycle', { stage: 'ownCycle' }, [], 0, 'پریود ثبت‌شده'],
    ['pregnant', { stage: 'pregnant' }, [pregnancy], 0, 'خون‌ریزی در بارداری'],
    ['before the pregnancy', { stage: 'pregnant' }, [pregnancy], 74, 'پریود ثبت‌شده'],
    ['a test was positive', { stage: 'positiveTest', since: ago(2) }, [], 1, 'خون‌ریزی در بارداری'],
    ['before the test', { stage: 'positiveTest', since: ago(2) }, [], 30, 'پریود ثبت‌شده'],
    ['after a birth', { stage: 'afterBirth', since: ago(30) }, [birth], 9, 'خون‌ریزی پس از بارداری'],
    ['long after it', { stage: 'ownCycle' }, [birth], 9, 'خون‌ریزی پس از بارداری'],
    ['a spot after a year', year, [], 3, 'خون‌ریزی ثبت‌شده'],
    ['the last period before it', year, [], 397, 'پریود ثبت‌شده'],
  ];
  for (const [when, life, periodBlockedRanges, days, name] of cases)
    assert.equal(bleedingOn(ago(days), { life, periodBlockedRanges }).name, name, when);
});

test('bleeding in the first weeks after a birth can be dangerous, whatever she uses by then', () => {
  const birth: BlockedRange = { start: ago(320), end: ago(50), ending: 'birth' };
  const life: Life = { stage: 'hormonal', maternity: { stage: 'afterBirth' } };
  assert.match(urgentAdviceOn(today, { life, periodBlockedRanges: [birth] }) ?? '', /115/);
  assert.equal(urgentAdviceOn(today, { life, periodBlockedRanges: [] }), null);
});

test('a stage that came after this build has neutral words, and advice for any bleeding', () => {
  const life = { stage: 'newer' } as unknown as Life;
  const known = { life, periodBlockedRanges: [] };
  assert.match(meaningOf(life.stage).insteadOfForecast ?? '', /به‌روز/);
  assert.equal(bleedingOn(today, known).name, 'خون‌ریزی ثبت‌شده');
  assert.match(urgentAdviceOn(today, known) ?? '', /باردار.*115/);
});
