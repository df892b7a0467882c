import type { Account } from 'domain/api/account';
import type { ApiSession, AuthProviders, CodeChallenge, SignInReply } from 'domain/api/auth';
import { trueTime } from 'domain/clock';
import { randomId } from '@/platform/randomId';
import { failureCode } from '../loading/failureCode';
import { createMutex } from '../loading/mutex';
import { singleFlight } from '../loading/singleFlight';
import { isApiSession, parseApiSession } from './apiSession';
import { type Call, type ClientIdentity, createTransport, type Method } from './apiTransport';
import { AuthError } from './authError';

/** The access token is renewed this long before it runs out. */
const RENEWAL_MARGIN = 30_000;

type SessionStorage = {
  read: () => Promise<string | null>;
  write: (text: string) => Promise<void>;
  clear: () => Promise<void>;
  /** Runs the work while no other tab does so, and with what the others have stored. */
  alone: <Result>(work: () => Promise<Result>) => Promise<Result>;
};

const endsWithin = (milliseconds: number, time: string) =>
  Date.parse(time) <= trueTime() + milliseconds;

const isUnauthenticated = (error: unknown) =>
  error instanceof AuthError && error.code === 'UNAUTHENTICATED';

/** A code lives for three minutes, and the next one may be asked for after one. */
const LIFE_AFTER_WAIT = 120_000;

/** Its message was sent: only the reply that told of it got lost. */
const unheardChallenge = (challengeId: string, retryAt: number): CodeChallenge => ({
  challengeId,
  sentAt: new Date().toISOString(),
  resendAt: new Date(retryAt).toISOString(),
  expiresAt: new Date(retryAt + LIFE_AFTER_WAIT).toISOString(),
});

/** By the clock of this phone: where it is fast, a fresh code would otherwise have run out. */
function byThisClock(challenge: CodeChallenge): CodeChallenge {
  const ahead = Date.now() - Date.parse(challenge.sentAt);
  if (Number.isNaN(ahead)) return challenge;
  const moved = (time: string) => new Date(Date.parse(time) + ahead).toISOString();
  return {
    ...challenge,
    resendAt: moved(challenge.resendAt),
    expiresAt: moved(challenge.expiresAt),
  };
}

/** The one way to the back end for everything that is hers: signing in, asking, signing out. */
export function createApiAuthRepository(
  baseAddress: string,
  storage: SessionStorage,
  send: typeof fetch = fetch,
  identity: ClientIdentity = {},
) {
  const call = createTransport(baseAddress, send, identity);
  const challenges = new Map<string, CodeChallenge>();
  const refusedUntil = new Map<string, number>();
  /** Challenges whose messages may be on their way, though no reply has come. */
  const unheard = new Map<string, string>();
  const inTurn = createMutex();
  /** Tells the back end a request that comes late from one that somebody else sends. */
  const launchId = randomId();

  /**
   * Moves on whenever a sign-out begins or a new sign-in is stored. What was asked for before
   * that moment belongs to somebody who has left: it is neither stored nor handed out.
   */
  let era = 0;
  /** Whose app this is: in a browser, somebody else may sign in in another tab. */
  let owner: string | undefined;

  function beginEra(newOwner?: string) {
    era += 1;
    refresh.forget();
    owner = newOwner;
  }

  function assertStill(begun: number) {
    if (era !== begun) throw new AuthError('AUTH_CANCELLED');
  }

  const storedSession = () => inTurn(async () => parseApiSession(await storage.read()));

  async function ownSession() {
    const session = await storedSession();
    owner ??= session?.userId;
    if (session && session.userId !== owner) throw new AuthError('AUTH_CANCELLED');
    return session;
  }

  const clearSession = () => inTurn(storage.clear);
  const keepSession = (reply: unknown, begun: number, stored?: () => void) =>
    inTurn(async () => {
      if (!isApiSession(reply)) throw new AuthError('INVALID_SESSION');
      assertStill(begun);
      await storage.write(JSON.stringify(reply));
      stored?.();
      return reply;
    });

  /** One refresh serves everybody who needs a fresh token meanwhile. */
  const refresh = singleFlight(({ refreshToken, userId }: ApiSession) => {
    const begun = era;
    return storage.alone(async () => {
      // A token that was used once must never come again: the back end would take it for stolen.
      const stored = await storedSession();
      if (!stored) throw new AuthError('UNAUTHENTICATED');
      if (stored.userId !== userId) throw new AuthError('AUTH_CANCELLED');
      if (stored.refreshToken !== refreshToken) return stored;
      const reply = await call('/v1/auth/refresh', { body: { refreshToken, launchId } });
      return keepSession(reply, begun);
    });
  });

  /** Asks with a token that is still good, unless she has left since the era that is given. */
  async function askAs<Reply>(session: ApiSession, begun: number, path: string, given?: Call) {
    const ask = ({ accessToken }: ApiSession) => {
      assertStill(begun);
      return call<Reply>(path, { ...given, token: accessToken });
    };
    if (endsWithin(RENEWAL_MARGIN, session.expiresAt)) return ask(await refresh(session));
    return ask(session).catch(async (error) => {
      if (!isUnauthenticated(error)) throw error;
      // The clock of this phone may be days behind, and the token have had its time.
      return ask(await refresh(session));
    });
  }

  async function signIn(path: string, body: object): Promise<SignInReply> {
    const begun = era;
    const reply = await call<SignInReply>(path, { body });
    await keepSession(reply, begun, () => beginEra(reply.userId));
    return reply;
  }

  return {
    /** Asks on behalf of the signed-in user, or of one user only when her id is given. */
    async request<Reply>(
      path: string,
      method: Method = 'GET',
      body?: unknown,
      headers?: Record<string, string>,
      expectedUserId?: string,
    ): Promise<Reply> {
      const begun = era;
      const session = await ownSession();
      if (!session || endsWithin(0, session.refreshExpiresAt))
        throw new AuthError('UNAUTHENTICATED');
      if (expectedUserId !== undefined && expectedUserId !== session.userId)
        throw new AuthError('AUTH_CANCELLED');
      const reply = await askAs<Reply>(session, begun, path, { method, body, headers });
      assertStill(begun);
      return reply;
    },

    providers: () => call<AuthProviders>('/v1/auth/providers'),

    challenge: (phone: string) => challenges.get(phone),

    /** When a phone may ask for its next code, in ms. */
    otpRetryAt(phone: string): number {
      const challenge = challenges.get(phone);
      return refusedUntil.get(phone) ?? (challenge ? Date.parse(challenge.resendAt) : 0);
    },

    async requestOtp(phone: string, deviceKey?: string): Promise<void> {
      const known = challenges.get(phone)?.challengeId ?? unheard.get(phone);
      const challengeId = known ?? randomId();
      const body = { phone, deviceKey, challengeId };
      try {
        const challenge = await call<CodeChallenge>('/v1/auth/otp/request', { body });
        challenges.set(phone, byThisClock(challenge));
        refusedUntil.delete(phone);
      } catch (error) {
        const code = failureCode(error);
        if (code === 'NETWORK_ERROR') unheard.set(phone, challengeId);
        if (!(error instanceof AuthError) || !error.retryAt) throw error;
        refusedUntil.set(phone, error.retryAt);
        if (code !== 'OTP_RESEND_TOO_SOON' || !unheard.has(phone)) throw error;
        challenges.set(phone, unheardChallenge(challengeId, error.retryAt));
      }
      unheard.delete(phone);
    },

    async verifyOtp(phone: string, code: string): Promise<SignInReply> {
      const challenge = challenges.get(phone);
      if (!challenge) throw new AuthError('OTP_REQUEST_REQUIRED');
      const { challengeId } = challenge;
      // A refusal holds up no new code: the first answer to that is always heard.
      const answer = { phone, code, challengeId, launchId };
      const session = await signIn('/v1/auth/otp/verify', answer);
      challenges.delete(phone);
      refusedUntil.delete(phone);
      return session;
    },

    exchangeGoogle: (idToken: string) => signIn('/v1/auth/google', { idToken }),

    /** What the stored session is still worth at launch; one that the back end rejects is deleted. */
    async restore(): Promise<Account['phase'] | undefined> {
      const begun = era;
      const session = await ownSession();
      if (!session) return undefined;
      try {
        if (endsWithin(0, session.refreshExpiresAt)) throw new AuthError('UNAUTHENTICATED');
        const { phase } = await askAs<Account>(session, begun, '/v1/me');
        if (phase === 'authenticated' || phase === 'needsOnboarding') return phase;
        throw new AuthError('INVALID_SESSION');
      } catch (error) {
        if (!isUnauthenticated(error)) throw error;
        if (era === begun) await clearSession();
        return undefined;
      }
    },

    /** Ends the session on both sides; when the back end can't be told, she stays signed in. */
    async logout(): Promise<void> {
      beginEra();
      const session = await storedSession();
      challenges.clear();
      if (session) {
        try {
          const { accessToken } = endsWithin(0, session.expiresAt)
            ? await refresh(session)
            : session;
          await call('/v1/auth/logout', { body: {}, token: accessToken });
        } catch (error) {
          if (!isUnauthenticated(error)) throw error;
        }
      }
      await clearSession();
    },
  };
}
