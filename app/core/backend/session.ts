import { mayContact } from 'domain/address';
import type { SignInReply } from 'domain/api/auth';
import { requestGoogleToken } from '@/platform/googleSignIn';
import { aloneInStore, deleteItem, getItem, setItem } from '@/platform/secureStore';
import { fieldsOf, valueIn } from '../loading/fromOutside';
import { report } from '../loading/report';
import { createApiAccountRepository } from './accountRepository';
import { createApiAuthRepository } from './apiClient';
import type { ApiRequest } from './apiTransport';
import { appUpdateDevice, supportDevice } from './appDevice';
import { AuthError } from './authError';
import { googleWebClientId, serverAddress } from './buildSettings';

const SESSION_KEY = 'quorel.session';
/**
 * Tells nobody who she is. It outlives her session, so that the back end knows the device again and
 * lets her back in whatever strangers do to her number or her network.
 */
const DEVICE_KEY = 'quorel.device';
export const otpCodeLength = () => 4;
export const isApiAuthConfigured = serverAddress !== '';

/** A sign-out waits no longer than this for what wants to be done before it. */
const FAREWELL = 3000;

const client = mayContact(serverAddress)
  ? createApiAuthRepository(
      serverAddress,
      {
        read: () => getItem(SESSION_KEY),
        write: (text) => setItem(SESSION_KEY, text),
        clear: () => deleteItem(SESSION_KEY),
        alone: aloneInStore,
      },
      fetch,
      {
        ...supportDevice(),
        appVersion: appUpdateDevice.version,
        build: appUpdateDevice.build,
        distribution: appUpdateDevice.channel,
      },
    )
  : undefined;

function connected() {
  if (!client) throw new AuthError('AUTH_NOT_CONNECTED');
  return client;
}

/** Speaks for one user alone: nothing is sent once somebody else has signed in. */
export const healthRequestFor =
  (userId: string): ApiRequest =>
  async (path, method, body, headers) =>
    connected().request(path, method, body, headers, userId);

/** Speaks for whoever is signed in. */
export const accountRepository = createApiAccountRepository(async (...call) =>
  connected().request(...call),
);

export const hasApiSession = async () => (await getItem(SESSION_KEY))?.startsWith('{') ?? false;

/** Who is signed in, also while her session has run out. */
export async function apiSessionUserId(): Promise<string | null> {
  const { userId } = fieldsOf(valueIn(await getItem(SESSION_KEY).catch(() => null)));
  return typeof userId === 'string' ? userId : null;
}

/**
 * Speaks for whoever is signed in at that moment; with nobody there it fails with the code. Paths go
 * on from the base.
 */
export const signedInRequest =
  (nobody: 'AUTH_REQUIRED' | 'AUTH_NOT_CONNECTED', base = ''): ApiRequest =>
  async (path, method, body, headers) => {
    const user = await apiSessionUserId();
    if (!user) throw new AuthError(nobody);
    return healthRequestFor(user)(base + path, method, body, headers);
  };

/** What the stored session is still worth. A text that holds none would stand in every launch's way. */
export async function restoreApiSession() {
  const phase = await client?.restore();
  if (client && !phase && (await hasApiSession())) await deleteItem(SESSION_KEY);
  return phase;
}

type Step = () => Promise<unknown>;
const beforeLogout = new Map<Step, Step | undefined>();

/**
 * Adds what needs the session one last time; a failure or a delay never keeps her from leaving.
 * When the back end refuses to let her go, `takeBack` makes it good again.
 */
export function onBeforeLogout(hook: Step, takeBack?: Step): () => void {
  beforeLogout.set(hook, takeBack);
  return () => {
    beforeLogout.delete(hook);
  };
}

export const otpChallenge = (phone: string) => client?.challenge(phone);
export const otpRetryAt = (phone: string) => client?.otpRetryAt(phone) ?? 0;

async function googleToken(chooseAccount: boolean) {
  const { google } = await connected().providers();
  if (!google) throw new AuthError('GOOGLE_UNAVAILABLE');
  return requestGoogleToken({ webClientId: googleWebClientId, chooseAccount });
}

const keepDeviceKey = ({ deviceKey }: SignInReply) => setItem(DEVICE_KEY, deviceKey).catch(report);

export const authRepository = {
  async requestOtp(phone: string): Promise<void> {
    const deviceKey = await getItem(DEVICE_KEY).catch(() => null);
    await connected().requestOtp(phone, deviceKey ?? undefined);
  },

  async verifyOtp(phone: string, code: string): Promise<void> {
    await keepDeviceKey(await connected().verifyOtp(phone, code));
  },

  /** False when she closed Google's dialog. */
  async signInWithGoogle(): Promise<boolean> {
    const idToken = await googleToken(false);
    if (!idToken) return false;
    await keepDeviceKey(await connected().exchangeGoogle(idToken));
    return true;
  },

  /** A token of an account that she chooses, to add it as a further way of signing in. */
  googleTokenForLinking: () => googleToken(true),

  async logout(): Promise<void> {
    const hooks = [...beforeLogout.keys()].map(async (hook) => hook());
    let patience: ReturnType<typeof setTimeout> | undefined;
    const end = new Promise((resolve) => {
      patience = setTimeout(resolve, FAREWELL);
    });
    await Promise.race([Promise.allSettled(hooks), end]);
    clearTimeout(patience);
    try {
      await (client ? client.logout() : deleteItem(SESSION_KEY));
    } catch (refusal) {
      for (const takeBack of beforeLogout.values()) takeBack?.().catch(report);
      throw refusal;
    }
  },
};
