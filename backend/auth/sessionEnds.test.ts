import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { deleteAccount } from '../account/account';
import { createCipher } from '../assistant/cipher';
import { createServer } from '../server';
import { readSettings } from '../settings';
import { testBackend } from '../testBackend';

test('what one server ends, the others know at once, and a deleted account fails nowhere', async () => {
  const { pool, clock, signIn } = await testBackend();
  const settings = readSettings({});
  const cipher = createCipher(settings);
  const other = createServer({ pool, clock, cipher, settings, sendCode: undefined });
  const address = await other.listen({ port: 0 });
  after(() => other.close());

  type Person = Awaited<ReturnType<typeof signIn>>;
  const endings = [
    ({ call }: Person) => call('POST /v1/auth/logout', {}),
    ({ phone }: Person) => deleteAccount(pool, phone),
  ];
  for (const end of endings) {
    const person = await signIn();
    const ask = async () => {
      const headers = { authorization: `Bearer ${person.session.accessToken}` };
      return (await fetch(`${address}/v1/me`, { headers })).status;
    };
    assert.equal(await ask(), 200);
    await end(person);
    // The clock stands still: what was believed a moment ago would be believed for ever.
    const limit = Date.now() + 10_000;
    let status = 200;
    while (status === 200 && Date.now() < limit) status = await ask();
    assert.equal(status, 401);
  }
});
