import {
  type AuthProviders,
  codeAnswer,
  codeRequest,
  googleAnswer,
  refreshRequest,
  type SignInReply,
} from 'domain/api/auth';
import { type Transaction, transaction } from '../db/pool';
import type { Resource, Services } from '../http/resource';
import { sessionCheck } from '../http/session';
import type { Codes } from './codes';
import { rememberDevice } from './devices';
import type { GoogleSignIn } from './google';
import type { Sessions } from './sessions';
import { userOfGoogle, userOfPhone } from './users';

export type AuthServices = Services & { sessions: Sessions; codes: Codes; google: GoogleSignIn };

export const authRoutes: Resource<AuthServices> = async (server, services) => {
  const { pool, clock, sessions, codes, google } = services;

  const signIn = async (tx: Transaction, userId: string): Promise<SignInReply> => ({
    ...(await sessions.begin(tx, userId)),
    deviceKey: await rememberDevice(tx, userId),
  });

  server.get('/v1/auth/providers', async (): Promise<AuthProviders> => {
    return { google: google.isOffered };
  });

  server.post('/v1/auth/otp/request', { schema: { body: codeRequest } }, ({ body, ip }) =>
    codes.request(body, ip),
  );

  server.post('/v1/auth/otp/verify', { schema: { body: codeAnswer } }, ({ body }) =>
    codes.answer(body, async (tx) => signIn(tx, await userOfPhone(tx, body.phone, clock.now()))),
  );

  server.post('/v1/auth/google', { schema: { body: googleAnswer } }, async ({ body }) => {
    const account = await google.verify(body.idToken);
    return transaction(pool, async (tx) => {
      await google.spend(tx, body.idToken, account);
      return signIn(tx, await userOfGoogle(tx, account, clock.now()));
    });
  });

  server.post('/v1/auth/refresh', { schema: { body: refreshRequest } }, ({ body }) =>
    sessions.renew(body.refreshToken, body.launchId),
  );

  server.post('/v1/auth/logout', { onRequest: sessionCheck(sessions, clock) }, async (request) => {
    await sessions.end(request.sessionId);
    return {};
  });
};
