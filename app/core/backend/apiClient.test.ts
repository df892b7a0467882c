/*
 * Runs the auth client against a storage in memory and a scripted fetch, under fake timers, to pin
 * down how sessions are renewed, kept and dropped. A test stores a session, scripts answers by
 * path, and then checks the log of sent requests, the stored text or the error code. Answers can
 * be swapped midway or held back, which is how races between refreshing, signing in and signing
 * out are played through. The time is set anew before each test, because expiry, waiting times and
 * the day all hang on it.
 */
import type { ApiSession } from 'domain/api/auth';
import { correctClock } from 'domain/clock';
import { tehranDateKey } from 'domain/dateKeys';
import { createApiAuthRepository } from './apiClient';
import { onUpdateRequired } from './updateRequired';

jest.mock('@/platform/randomId', () => ({ randomId: () => crypto.randomUUID() }));

const phone = '+989121234567';
const now = Date.parse('2026-03-21T10:00:00Z');
/**
 * Times are relative to the frozen start, so inSeconds(900) is 10:15 UTC and a negative number
 * lies in the past.
 */
const inSeconds = (seconds: number) => new Date(now + seconds * 1000).toISOString();

/** Tokens carry the session's name, so that a request tells whose it was. */
const session = (name: string, changes: Partial<ApiSession> = {}): ApiSession => ({
  tokenType: 'Bearer',
  accessToken: name.padEnd(43, 'a'),
  refreshToken: name.padEnd(43, 'r'),
  userId: name,
  expiresAt: inSeconds(900),
  refreshExpiresAt: inSeconds(90_000),
  ...changes,
});

const json = (body: unknown, status = 200, headers = {}) =>
  new Response(JSON.stringify(body), { status, headers });
const refuse = (status: number, code: string, headers = {}) =>
  json({ error: { code } }, status, headers);

const account = (phase: string) =>
  json({
    ...{ phase, identities: [] },
    ...{ profile: { displayName: '', revision: 1 }, settings: { revision: 1 } },
  });

const ended = () => refuse(401, 'UNAUTHENTICATED');

type Answer = () => Response | Promise<Response>;

/**
 * Builds a client whose storage is one string and whose back end is a table from path to answer.
 * Passing undefined means that nothing was ever stored.
 */
function setUp(stored: unknown, answers: Record<string, Answer> = {}) {
  const kept = { text: stored === undefined ? null : JSON.stringify(stored) };
  const sent: string[] = [];
  const client = createApiAuthRepository(
    'https://api.test',
    {
      read: async () => kept.text,
      write: async (text) => {
        kept.text = text;
      },
      clear: async () => {
        kept.text = null;
      },
      // No other tab exists here, so the work runs at once.
      alone: (work) => work(),
    },
    async (address, init) => {
      const path = String(address).replace('https://api.test/v1', '');
      // Skips the seven characters of "Bearer " and keeps four of the token: "new" is padded with
      // "a" and shows as "newa", while "mina" fills all four.
      const token = new Headers(init?.headers).get('authorization')?.slice(7, 11);
      sent.push([init?.method, path, token].filter(Boolean).join(' '));
      // Looked up at each call, so a test can change an answer between two requests.
      const answer = answers[path];
      // A path without an answer behaves like a lost connection, since fetch rejects with a
      // TypeError then.
      if (!answer) throw new TypeError('offline');
      return answer();
    },
  );
  const keptUser = () => kept.text && JSON.parse(kept.text).userId;
  return { client, sent, kept, keptUser, answers };
}

/** An answer that comes when the test says so. */
function later() {
  // The promise runs its function at once, so this placeholder has been replaced before give is
  // returned.
  let give: (response: Response) => void = () => {};
  const response = new Promise<Response>((resolve) => {
    give = resolve;
  });
  return { answer: () => response, give };
}

/**
 * Lets waiting promises run on without moving the clock.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers({ now });
  // The correction outlives a single client, so one left by an earlier test would shift the expiry
  // times of the next.
  correctClock(now);
});

test('ten requests share one refresh of a token that is about to end', async () => {
  // With 29 seconds left the token is inside the margin of 30, so every request needs a fresh one
  // before it is sent.
  const { client, sent } = setUp(session('old', { expiresAt: inSeconds(29) }), {
    '/auth/refresh': () => json(session('new')),
    '/day': () => json({ saved: true }),
  });
  await Promise.all(Array.from({ length: 10 }, () => client.request('/v1/day')));
  expect(sent).toEqual(['POST /auth/refresh', ...Array(10).fill('GET /day newa')]);
});

test('a token with more than half a minute left is used as it is', async () => {
  // One second outside the margin: 31 seconds left means no refresh.
  const { client, sent } = setUp(session('mina', { expiresAt: inSeconds(31) }), {
    '/day': () => json({}),
  });
  await client.request('/v1/day', 'PUT', { note: '' });
  expect(sent).toEqual(['PUT /day mina']);
});

test('a phone whose clock is days behind renews what the back end no longer takes', async () => {
  // By this phone the token has 900 seconds left, so only the 401 shows that it has run out. The
  // answer for /me replaces itself, so that the repeated request succeeds.
  const { client, sent, keptUser, answers } = setUp(session('old'), {
    '/auth/refresh': () => json(session('new')),
    '/me': () => {
      answers['/me'] = () => account('authenticated');
      return ended();
    },
  });
  expect(await client.restore()).toBe('authenticated');
  expect(sent).toEqual(['GET /me olda', 'POST /auth/refresh', 'GET /me newa']);
  expect(keptUser()).toBe('new');
});

test('a phone whose clock is days ahead renews no token that is still good', async () => {
  // True time is three days behind the phone, and the token ends two days behind it, so it is
  // really good for one more day. The first request still renews, as nothing has told the client
  // the true time; the date on the reply to /day corrects that, and the next two requests renew
  // nothing.
  const trueTime = new Date(now - 3 * 86_400_000).toUTCString();
  const fresh = session('mina', { expiresAt: inSeconds(-2 * 86_400) });
  const { client, sent } = setUp(fresh, {
    '/auth/refresh': () => json(fresh),
    '/day': () => json({}, 200, { 'cache-control': 'no-store', date: trueTime }),
  });
  for (let time = 0; time < 3; time++) await client.request('/v1/day');
  expect(sent.filter((call) => call.includes('refresh'))).toHaveLength(1);
});

test('a request made for one user is never sent for another, nor without a session', async () => {
  const { client, kept, sent } = setUp(session('sara'));
  const request = () => client.request('/v1/day', 'GET', undefined, undefined, 'mina');
  await expect(request()).rejects.toThrow('AUTH_CANCELLED');
  // Each of these counts as no session at all. The last one names mina, whereas the client already
  // belongs to sara: were its short token accepted, the error would be AUTH_CANCELLED instead.
  for (const text of ['null', '{x', JSON.stringify(session('mina', { accessToken: 'short' }))]) {
    kept.text = text;
    await expect(request()).rejects.toThrow('UNAUTHENTICATED');
  }
  expect(sent).toEqual([]);
});

test('a tab speaks for her alone, also once somebody else has signed in in another one', async () => {
  const { client, kept, sent } = setUp(session('mina'), { '/day': () => json({}) });
  await client.request('/v1/day');
  // The first request made mina the owner of this client, so a session of sara in the shared
  // storage is refused before anything is sent.
  kept.text = JSON.stringify(session('sara'));
  await expect(client.request('/v1/day', 'PUT', {})).rejects.toThrow('AUTH_CANCELLED');
  await expect(client.restore()).rejects.toThrow('AUTH_CANCELLED');
  expect(sent).toEqual(['GET /day mina']);
});

test('a code that was sent can be entered, also when the reply that told of it got lost', async () => {
  const tooSoon = () => refuse(429, 'OTP_RESEND_TOO_SOON', { 'retry-after': '50' });
  const { client, answers } = setUp(undefined, { '/auth/otp/verify': () => json(session('mina')) });
  // Nothing answers yet, so the client remembers the challenge id as one whose message may have
  // gone out.
  await expect(client.requestOtp(phone)).rejects.toThrow('NETWORK_ERROR');
  answers['/auth/otp/request'] = tooSoon;
  // The refusal proves that a code was sent, so this resolves and a challenge is made up from the
  // remembered id and the 50 seconds to wait.
  await client.requestOtp(phone);
  expect(client.otpRetryAt(phone)).toBe(now + 50_000);
  expect((await client.verifyOtp(phone, '1234')).userId).toBe('mina');
  // No request is unheard any more, so the same refusal is now passed on.
  await expect(client.requestOtp(phone)).rejects.toThrow('OTP_RESEND_TOO_SOON');
});

test('what comes back after a sign-out began is dropped', async () => {
  // Three replies are held back: a plain request, a sign-in and a refresh.
  const [day, verified, refreshed] = [later(), later(), later()];
  const { client, kept } = setUp(session('mina'), {
    '/day': day.answer,
    '/auth/otp/request': () => json({ challengeId: 'c', resendAt: inSeconds(60) }),
    '/auth/otp/verify': verified.answer,
    '/auth/refresh': refreshed.answer,
    '/auth/logout': () => json({}),
  });
  await client.requestOtp(phone);
  const late = [client.request('/v1/day'), client.verifyOtp(phone, '1234')];
  await settle();
  // With 10 seconds left the next request has to refresh first, and it gets stuck there. The
  // sign-out itself can still use this token, as it renews only one that has already run out.
  kept.text = JSON.stringify(session('mina', { expiresAt: inSeconds(10) }));
  late.push(client.request('/v1/day'));
  await settle();
  // Watched before the replies come, so that no rejection goes unhandled.
  const outcomes = Promise.allSettled(late);

  await client.logout();
  day.give(json({}));
  verified.give(json(session('sara')));
  refreshed.give(json(session('mina')));
  for (const outcome of await outcomes)
    expect(outcome).toMatchObject({ reason: { code: 'AUTH_CANCELLED' } });
  // Neither the late sign-in nor the late refresh may write a session back after the sign-out has
  // cleared it.
  expect(kept.text).toBeNull();
});

test('a late refresh of the former user leaves the session of the next one alone', async () => {
  const refreshed = later();
  const { client, keptUser } = setUp(session('mina', { expiresAt: inSeconds(0) }), {
    '/auth/refresh': refreshed.answer,
    '/auth/google': () => json(session('sara')),
  });
  const late = client.request('/v1/day');
  const outcome = expect(late).rejects.toThrow('AUTH_CANCELLED');
  await settle();
  // Storing sara's session begins a new era, so the refresh that began in mina's may no longer
  // store its reply.
  await client.exchangeGoogle('token');
  refreshed.give(json(session('mina')));
  await outcome;
  expect(keptUser()).toBe('sara');
});

test('a sign-out does not hang on a refresh that began before it', async () => {
  const stuck = later();
  const { client, sent, kept, answers } = setUp(session('mina', { expiresAt: inSeconds(0) }), {
    '/auth/refresh': stuck.answer,
    '/auth/logout': () => json({}),
  });
  client.request('/v1/day').catch(() => {});
  await settle();
  // The first refresh never gets its answer. Signing out forgets it and starts another, which
  // takes this one.
  answers['/auth/refresh'] = () => json(session('new'));
  await client.logout();
  expect(sent.at(-1)).toBe('POST /auth/logout newa');
  expect(kept.text).toBeNull();
});

test('she stays signed in when the back end cannot be told, unless it has forgotten her', async () => {
  // The token still has 10 seconds, so the sign-out goes straight to the back end without a
  // refresh.
  const { client, keptUser, answers } = setUp(session('mina', { expiresAt: inSeconds(10) }));
  await expect(client.logout()).rejects.toThrow('NETWORK_ERROR');
  expect(keptUser()).toBe('mina');
  // A 401 means that the session is gone over there already, so it can be cleared here as well.
  answers['/auth/logout'] = ended;
  await client.logout();
  expect(keptUser()).toBeNull();
});

// The columns are a name, changes to the session, the answers, the phase or error code that
// results, and whether the session stays stored. It is deleted only when it has run out or the
// back end rejects both token and refresh; a lost connection or an unknown phase leaves it alone.
test.each<[string, Partial<ApiSession>, Record<string, Answer>, unknown, boolean]>([
  ['a good session', {}, { '/me': () => account('needsOnboarding') }, 'needsOnboarding', true],
  ['one that has run out', { refreshExpiresAt: inSeconds(0) }, {}, undefined, false],
  ['one that was ended', {}, { '/me': ended, '/auth/refresh': ended }, undefined, false],
  ['no connection', {}, {}, 'NETWORK_ERROR', true],
  ['an unknown phase', {}, { '/me': () => account('paused') }, 'INVALID_SESSION', true],
])('launching with %s', async (_, changes, answers, result, stays) => {
  const { client, kept } = setUp(session('mina', changes), answers);
  // Turns an error into its code, so that one check serves phases, undefined and failures.
  expect(await client.restore().catch((error) => error.code)).toBe(result);
  expect(kept.text !== null).toBe(stays);
});

// Only a 429 with a positive number of seconds gives a time to wait: 30 becomes now + 30,000 ms,
// while a date, a zero or a 503 gives none. A 503 keeps OTP_UNAVAILABLE but turns BUSY into
// NETWORK_ERROR, as does an empty body with status 200.
test.each([
  [refuse(429, 'RATE_LIMITED', { 'retry-after': '30' }), 'RATE_LIMITED', now + 30_000],
  [
    refuse(429, 'RATE_LIMITED', { 'retry-after': 'Sat, 21 Mar 2026 11:00:00 GMT' }),
    'RATE_LIMITED',
    0,
  ],
  [refuse(429, 'RATE_LIMITED', { 'retry-after': '0' }), 'RATE_LIMITED', 0],
  [refuse(503, 'OTP_UNAVAILABLE', { 'retry-after': '30' }), 'OTP_UNAVAILABLE', 0],
  [refuse(503, 'BUSY'), 'NETWORK_ERROR', 0],
  [json({ message: 'no' }, 500), 'AUTH_FAILED', 0],
  [new Response('', { status: 200 }), 'NETWORK_ERROR', 0],
])('a refusal becomes a code and perhaps a time to wait', async (response, code, retryAt) => {
  const { client, answers } = setUp(undefined, { '/auth/otp/request': () => response });
  await expect(client.requestOtp(phone)).rejects.toMatchObject({ code });
  expect(client.otpRetryAt(phone)).toBe(retryAt);

  // A request that succeeds lifts the earlier refusal, so the time comes from the new challenge.
  answers['/auth/otp/request'] = () => json({ challengeId: 'c', resendAt: inSeconds(60) });
  await client.requestOtp(phone);
  expect(client.otpRetryAt(phone)).toBe(now + 60_000);
});

test('only a refused request holds up the next code, until she is in', async () => {
  const refusal = () => refuse(429, 'RATE_LIMITED', { 'retry-after': '300' });
  const { client, answers } = setUp(undefined, {
    '/auth/otp/request': () => json({ challengeId: 'c', resendAt: inSeconds(60) }),
    '/auth/otp/verify': refusal,
  });
  await client.requestOtp(phone);
  await expect(client.verifyOtp(phone, '1234')).rejects.toThrow('RATE_LIMITED');
  // The refused code asked for 300 seconds, yet the wait is still the 60 of the challenge.
  expect(client.otpRetryAt(phone)).toBe(now + 60_000);
  answers['/auth/otp/request'] = refusal;
  await expect(client.requestOtp(phone)).rejects.toThrow('RATE_LIMITED');
  // A refused request does count, and it goes before the time in the challenge that is still kept.
  expect(client.otpRetryAt(phone)).toBe(now + 300_000);
  answers['/auth/otp/verify'] = () => json(session('mina'));
  await client.verifyOtp(phone, '1234');
  expect(client.otpRetryAt(phone)).toBe(0);
});

test.each([-3600, 3600])('a code lasts its time where the clock is %s seconds off', async (off) => {
  // The back end stamps its times with its own clock. With off = 3600, sentAt is 11:00 while the
  // phone says 10:00, so all times move back an hour and resendAt goes from 11:01 to 10:01.
  const { client } = setUp(undefined, {
    '/auth/otp/request': () =>
      json({
        sentAt: inSeconds(off),
        resendAt: inSeconds(off + 60),
        expiresAt: inSeconds(off + 180),
      }),
  });
  await client.requestOtp(phone);
  const byThisClock = { resendAt: inSeconds(60), expiresAt: inSeconds(180) };
  expect(client.challenge(phone)).toMatchObject(byThisClock);
});

test('only the refusal of an outdated build wakes the release check', async () => {
  const woken = jest.fn();
  const stop = onUpdateRequired(woken);
  // The status 426 alone is not enough; the code has to be APP_UPDATE_REQUIRED.
  const { client, answers } = setUp(session('mina'), { '/day': () => refuse(426, 'OTHER') });
  await expect(client.request('/v1/day')).rejects.toThrow('OTHER');
  expect(woken).not.toHaveBeenCalled();
  answers['/day'] = () => refuse(426, 'APP_UPDATE_REQUIRED');
  await expect(client.request('/v1/day')).rejects.toThrow('APP_UPDATE_REQUIRED');
  expect(woken).toHaveBeenCalledTimes(1);
  // Ends the subscription, so that later tests do not call this listener.
  stop();
});

test('an answer whose body never ends is given up after twelve seconds', async () => {
  // The reply itself comes at once, but its body stays open until the signal aborts, so the time
  // limit has to cover reading the body too.
  const endless: typeof fetch = async (_, init) =>
    new Response(
      new ReadableStream({
        start: (body) =>
          init?.signal?.addEventListener('abort', () => body.error(new Error('aborted'))),
      }),
    );
  const storage = {
    read: async () => null,
    write: async () => {},
    clear: async () => {},
    alone: <Result>(work: () => Promise<Result>) => work(),
  };
  const providers = createApiAuthRepository('https://api.test', storage, endless).providers();
  // The expectation is attached before time moves on, or the rejection would come with nobody
  // listening.
  const outcome = expect(providers).rejects.toThrow('NETWORK_ERROR');
  await jest.advanceTimersByTimeAsync(12_000);
  await outcome;
});

test('today is the true day on a phone that is set to another one', async () => {
  // The date of a reply corrects the clock only together with no-store, which is therefore the
  // default here.
  const at = (date: string, cache = 'no-store') => ({ date, 'cache-control': cache });
  const { client, answers } = setUp(session('mina'));
  const todayAfter = async (headers: Record<string, string>) => {
    answers['/day'] = () => json({}, 200, headers);
    await client.request('/v1/day');
    return tehranDateKey();
  };
  expect(await todayAfter(at('Fri, 20 Mar 2026 10:00:00 GMT'))).toBe('2026-03-20');
  // What a cache gives back may be old.
  expect(await todayAfter(at('Sun, 01 Mar 2026 10:00:00 GMT', 'no-cache'))).toBe('2026-03-20');
  // Without a date there is nothing to learn, and the earlier correction stays.
  expect(await todayAfter({ 'cache-control': 'no-store' })).toBe('2026-03-20');
  expect(await todayAfter(at('Sat, 21 Mar 2026 10:00:00 GMT'))).toBe('2026-03-21');
  // Two minutes fast, it would begin the next day too early, and nothing of that could be saved.
  jest.setSystemTime(Date.parse('2026-03-21T20:31:00Z'));
  // In Tehran, 3:30 ahead of UTC, the phone's 20:31 is 00:01 on 22 March, while the true 20:29 is
  // 23:59 on the 21st.
  correctClock(Date.parse('2026-03-21T20:29:00Z'));
  expect(tehranDateKey()).toBe('2026-03-21');
});
