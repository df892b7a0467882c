import { createRemoteJWKSet, errors, jwtVerify } from 'jose';
import type { Clock } from '../clock';
import type { Queryable } from '../db/pool';
import { ApiError } from '../http/errors';
import { hashOf } from './tokens';

export type GoogleAccount = { id: string; address: string | undefined; expiresAt: Date };

export type GoogleSignIn = ReturnType<typeof createGoogleSignIn>;

type GoogleOptions = { clock: Clock; clientId: string | undefined; keysAddress: string };

/** Signing in with a token that Google made for this app. */
export function createGoogleSignIn({ clock, clientId, keysAddress }: GoogleOptions) {
  const keys = createRemoteJWKSet(new URL(keysAddress));

  /** Whose account the token stands for. */
  async function verify(idToken: string): Promise<GoogleAccount> {
    if (!clientId) throw new ApiError(503, 'GOOGLE_UNAVAILABLE');
    try {
      const { payload } = await jwtVerify(idToken, keys, {
        audience: clientId,
        issuer: ['https://accounts.google.com', 'accounts.google.com'],
        requiredClaims: ['sub', 'exp'],
        currentDate: clock.now(),
      });
      return {
        id: String(payload.sub),
        address: typeof payload.email === 'string' ? payload.email : undefined,
        expiresAt: new Date(Number(payload.exp) * 1000),
      };
    } catch (error) {
      throw isTokenFault(error)
        ? new ApiError(401, 'GOOGLE_TOKEN_INVALID')
        : new ApiError(503, 'GOOGLE_UNAVAILABLE');
    }
  }

  /** A token serves once; whoever finds it later gains nothing. */
  async function spend(db: Queryable, idToken: string, { expiresAt }: GoogleAccount) {
    const { rowCount } = await db.query(
      'INSERT INTO used_google_tokens (token_hash, expires_at) VALUES ($1, $2) ON CONFLICT DO NOTHING',
      [hashOf(idToken), expiresAt],
    );
    if (rowCount === 0) throw new ApiError(409, 'GOOGLE_TOKEN_ALREADY_USED');
  }

  return { isOffered: clientId !== undefined, verify, spend };
}

/** Anything else went wrong while Google's keys were fetched. */
const isTokenFault = (error: unknown) =>
  error instanceof errors.JOSEError &&
  !(error instanceof errors.JWKSTimeout) &&
  error.code !== 'ERR_JOSE_GENERIC';
