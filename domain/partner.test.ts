import assert from 'node:assert/strict';
import { test } from 'node:test';
import { normalizePartnerInvite, sharedDay, validPartnerInvite } from './partner';

test('a code is known however it is typed', () => {
  assert.equal(normalizePartnerInvite('۰۱۲۳۴ ٥٦٧٨٩'), '0123456789');
  const long = 'a1b2-c3d4-'.repeat(4);
  assert.equal(normalizePartnerInvite(long).length, 32);
  for (const [text, valid] of [
    ['01234 56789', true],
    [long, true],
    ['012345678', false],
    ['01234567890', false],
    ['012345678A', false],
    ['G'.repeat(32), false],
  ] as const)
    assert.equal(validPartnerInvite(text), valid, text);
});

test('a day shows only what its scope opens, with both ends of a stretch', () => {
  const view = {
    experience: 'cycle',
    cycle: { periodStart: '2026-01-09', window: { start: '2026-01-05', end: '2026-01-07' } },
    fertility: { ovulationDate: '2026-01-07' },
  } as const;
  const both = { ...view, scopes: ['cycle' as const, 'fertility' as const] };
  assert.deepEqual(sharedDay(both, '2026-01-07'), {
    period: true,
    fertile: false,
    ovulation: true,
  });
  assert.equal(sharedDay(both, '2026-01-09').period, false);
  assert.deepEqual(sharedDay({ ...view, scopes: [] }, '2026-01-07'), {
    period: false,
    fertile: false,
    ovulation: false,
  });
});
