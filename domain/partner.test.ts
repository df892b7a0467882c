import assert from 'node:assert/strict';
import { test } from 'node:test';
import { normalizePartnerInvite, validPartnerInvite } from './partner';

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
