import { after } from 'node:test';
import type { ApiSession } from 'domain/api/auth';
import { createCipher } from './assistant/cipher';
import { testDatabase } from './db/testDatabase';
import { createServer } from './server';
import { readSettings } from './settings';

export type TestBackend = Awaited<ReturnType<typeof testBackend>>;

/** The real server on a fresh database, with a clock and a letter box in the test's hands. */
export async function testBackend(variables: Record<string, string> = {}) {
  const settings = readSettings({ ASSISTANT_KEY: 'ab'.repeat(32), ...variables });
  const database = await testDatabase();
  const clock = {
    time: new Date('2026-06-10T08:00:00Z'),
    now: () => new Date(clock.time),
    pass(seconds: number) {
      clock.time = new Date(clock.time.getTime() + seconds * 1000);
    },
  };
  /** The last code that was sent to each number. */
  const codes = new Map<string, string>();
  const server = createServer({
    pool: database.pool,
    clock,
    cipher: createCipher(settings),
    settings,
    sendCode: async (phone, code) => void codes.set(phone, code),
  });
  const address = await server.listen({ port: 0 });
  after(async () => {
    await server.close();
    await database.close();
  });

  async function call(
    request: `${string} /${string}`,
    body?: unknown,
    headers: Record<string, string> = {},
  ) {
    const [method, path] = request.split(' ');
    const reply = await fetch(address + path, {
      method,
      headers: { ...headers, ...(body !== undefined && { 'content-type': 'application/json' }) },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    // biome-ignore lint/suspicious/noExplicitAny: tests assert what they find in it.
    const json: any = await reply.json();
    return { status: reply.status, body: json, code: json.error?.code, headers: reply.headers };
  }

  let people = 0;
  function newNumber() {
    people += 1;
    return `+98912${String(people).padStart(7, '0')}`;
  }

  async function enter(phone: string): Promise<ApiSession> {
    const { body: challenge } = await call('POST /v1/auth/otp/request', { phone });
    const answer = { phone, challengeId: challenge.challengeId, code: codes.get(phone) };
    return (await call('POST /v1/auth/otp/verify', answer)).body;
  }

  /** Signs in by a code, by default as somebody new, and again whenever the clock was moved on. */
  async function signIn(phone = newNumber()) {
    let session = await enter(phone);
    return {
      phone,
      session,
      async call(request: `${string} /${string}`, body?: unknown, headers = {}) {
        if (Date.parse(session.expiresAt) <= clock.now().getTime()) session = await enter(phone);
        return call(request, body, { authorization: `Bearer ${session.accessToken}`, ...headers });
      },
    };
  }

  return { address, pool: database.pool, clock, codes, call, signIn };
}
