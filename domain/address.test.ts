import assert from 'node:assert/strict';
import { test } from 'node:test';
import { mayContact } from './address';

test('clear text goes no further than this machine', () => {
  const cases: [string, boolean][] = [
    ['https://kelva.app', true],
    ['http://localhost:4000', true],
    ['http://127.0.0.1/v1/me', true],
    ['http://[::1]:4000/terms?view=app', true],
    ['http://kelva.app', false],
    ['http://localhost.kelva.app', false],
    ['http://localhost:4000@kelva.app', false],
    ['http://127.0.0.100', false],
    ['', false],
  ];
  for (const [address, allowed] of cases) assert.equal(mayContact(address), allowed, address);
});
