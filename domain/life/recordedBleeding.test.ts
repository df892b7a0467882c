import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDateDays, daysFrom } from '../dateKeys';
import { bleedingOn, type KnownBleeding, urgentAdviceOn } from './recordedBleeding';
import type { Time } from './times';

const today = '2026-06-10';
const ago = (days: number) => addDateDays(today, -days);
const known = (times: Time[], periodDays: string[] = []): KnownBleeding => ({
  life: { stage: 'ownCycle' },
  times,
  periodDays,
  prediction: { generatedOn: today },
});

const pregnant = { kind: 'pregnant', start: ago(60), end: null } as const;
const birth = { kind: 'afterBirth', start: ago(30), end: ago(-54), periodsFrom: ago(-13) } as const;
const loss = { kind: 'afterLoss', start: ago(30), end: ago(-26), periodsFrom: ago(8) } as const;
const tested = { kind: 'bleedingAfterTest', start: ago(9), end: null, isOver: false } as const;
const year = {
  kind: 'yearWithoutRecord',
  start: ago(35),
  end: null,
  lastPeriod: ago(400),
} as const;

test('bleeding is a period, but for what came from a pregnancy or after a year without', () => {
  const cases: [string, Time[], number, string][] = [
    ['her cycle', [], 0, 'پریود ثبت‌شده'],
    ['pregnant', [pregnant], 0, 'خون‌ریزی در بارداری'],
    ['before the pregnancy', [pregnant], 74, 'پریود ثبت‌شده'],
    ['a test was positive', [tested], 1, 'خون‌ریزی در بارداری'],
    ['before the test', [tested], 30, 'پریود ثبت‌شده'],
    ['after a birth', [birth], 9, 'خون‌ریزی پس از بارداری'],
    ['pregnant again', [loss, { ...pregnant, start: ago(5) }], 4, 'خون‌ریزی در بارداری'],
    ['a spot after a year', [year], 3, 'خون‌ریزی ثبت‌شده'],
    ['the last period before it', [year], 397, 'پریود ثبت‌شده'],
  ];
  for (const [when, times, days, name] of cases)
    assert.equal(bleedingOn(ago(days), known(times)).name, name, when);
});

test('what can wait and what cannot', () => {
  const over = { ...tested, end: ago(2), isOver: true };
  const cases: [string, Time[], number, string[], RegExp | null][] = [
    ['a period', [], 0, [], null],
    ['its eighth day', [], 0, daysFrom(ago(7), 8), /بیشتر از 7 روز/],
    ['the same long ago', [], 50, daysFrom(ago(57), 8), null],
    ['the first period after a loss', [loss], 1, [], /115/],
    [
      'one that began in a time and goes on',
      [{ ...tested, end: ago(2) }],
      0,
      [ago(2), ago(1)],
      /115/,
    ],
    ['also past its end', [{ ...loss, end: ago(1) }], 0, [ago(2), ago(1), today], /115/],
    ['she said what became of it', [over], 4, [], null],
  ];
  for (const [when, times, days, periodDays, advice] of cases) {
    const given = urgentAdviceOn(ago(days), known(times, periodDays));
    if (advice) assert.match(given ?? '', advice, when);
    else assert.equal(given, null, when);
  }
});
