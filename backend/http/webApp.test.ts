/*
 * Starts the back end on a small made-up build of the app and checks over the network which
 * address gets a file, the page or a refusal. The folder has to be filled before the server starts
 * on it, and both tests then share that server.
 */
import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { after, test } from 'node:test';
import { testBackend } from '../testBackend';

const folder = mkdtempSync(join(tmpdir(), 'kelva-web-'));
after(() => rmSync(folder, { recursive: true }));
mkdirSync(join(folder, '_expo'));
writeFileSync(join(folder, 'index.html'), '<title>app</title>');
writeFileSync(join(folder, 'favicon.ico'), 'icon');
writeFileSync(join(folder, '_expo/entry-1a2b.js'), 'run()');
writeFileSync(join(folder, '.sources'), 'hash');

const { address } = await testBackend({ WEB_DIR: folder });

test('one address gives the app, its files, the legal pages and the API', async () => {
  const app = [200, '<title>app</title>', 'no-cache'];
  const missing = [404, '{"error":{"code":"NOT_FOUND"}}', null];
  // Without a matching file an address gets the page, and so does the ignored dotfile. Under
  // `_expo` and `v1` it gets a 404 instead, so that a script that is gone isn't answered with
  // HTML. `%ff` is no valid UTF-8, hence the 400.
  const expected = {
    '/': app,
    '/calendar?month=2': app,
    '/.sources': app,
    '/favicon.ico': [200, 'icon', 'no-cache'],
    '/_expo/entry-1a2b.js': [200, 'run()', 'max-age=31536000, immutable'],
    '/_expo/entry-old.js': missing,
    '/v1/unknown': missing,
    '/v1/content/articles/%ff': [400, '{"error":{"code":"INVALID_REQUEST"}}', null],
  };
  for (const [path, answer] of Object.entries(expected)) {
    const reply = await fetch(address + path, { headers: { 'accept-encoding': 'identity' } });
    const cache = reply.headers.get('cache-control');
    assert.deepEqual([reply.status, await reply.text(), cache], answer, path);
  }
  const terms = await fetch(`${address}/about/terms?view=app`);
  assert.match(await terms.text(), /<html lang="fa" dir="rtl">/);
});

test('also what is no request at all is refused with a code', async () => {
  const { hostname, port } = new URL(address);
  const connection = connect(Number(port), hostname);
  // A bare socket is needed, as fetch can't send a line that isn't HTTP.
  connection.write('hello\r\n\r\n');
  assert.match(
    await text(connection),
    /^HTTP.1.1 400 .*\r\n\r\n{"error":{"code":"INVALID_REQUEST"}}$/s,
  );
});
