import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { AccountContext } from '../../api/account';
import { maternityOf } from './maternity';

test('a birth counts for a year, and a pregnancy that ended otherwise for six weeks', () => {
  const stages: [string, string, string | undefined][] = [
    ['birth', '2025-12-01', 'afterBirth'],
    ['ended', '2026-10-20', 'afterLoss'],
    ['ended', '2026-10-19', undefined],
  ];
  for (const [reason, date, stage] of stages) {
    const context = { lifeStage: 'cycle', pregnancyExit: { reason, date } };
    const found = maternityOf(context as unknown as AccountContext, '2026-12-01' as never);
    assert.equal(found?.stage, stage, `${reason} ${date}`);
  }
});
