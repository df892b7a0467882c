import cors from '@fastify/cors';
import fastify, { type FastifyInstance } from 'fastify';
import { accountRoutes } from './account/routes';
import { assistantRoutes } from './assistant/routes';
import { createCodes } from './auth/codes';
import { createGoogleSignIn } from './auth/google';
import { identityRoutes } from './auth/identities';
import { authRoutes } from './auth/routes';
import { createSessions } from './auth/sessions';
import { communityRoutes } from './community/routes';
import { contentRoutes } from './content/routes';
import { cycleRoutes } from './cycle/routes';
import { dailyRoutes } from './daily/routes';
import { listen } from './db/listen';
import { helpFeedbackRoutes } from './help/feedback';
import { helpRoutes } from './help/routes';
import { compressAnswers } from './http/compression';
import { limitConcurrency, limitConcurrencyPerUser } from './http/concurrencyLimit';
import { ApiError, answerError, refuseUnreadable } from './http/errors';
import type { Services } from './http/resource';
import { sessionCheck } from './http/session';
import { checkRequest } from './http/validation';
import { serveWebApp } from './http/webApp';
import { pageRoutes } from './pages/routes';
import { partnerRoutes } from './partner/routes';
import { pushRoutes } from './push/routes';
import { readingRoutes } from './reading/routes';
import { refuseOutdated } from './releases/outdated';
import { createReleases } from './releases/releases';
import { releaseRoutes } from './releases/routes';
import type { Settings } from './settings';
import type { SendCode } from './sms/sender';
import { supportRoutes } from './support/routes';

type ServerOptions = Services & {
  settings: Settings;
  /** Absent when nothing can send text messages. */
  sendCode: SendCode | undefined;
};

/** The whole back end on one address: API, legal pages and the built app. */
export function createServer({ settings, sendCode, ...services }: ServerOptions): FastifyInstance {
  const { pool, clock } = services;
  const server = fastify({
    // Strangers have little to say, and may say it on thousands of connections.
    bodyLimit: 16 * 1024,
    // Whoever sends more slowly than that, or reads nothing for so long, only holds the connection.
    requestTimeout: 60_000,
    connectionTimeout: 60_000,
    trustProxy: settings.TRUSTED_PROXIES,
    // For addresses that cannot be read, which get to no route.
    frameworkErrors: answerError(clock),
    clientErrorHandler: refuseUnreadable,
  });
  server.setValidatorCompiler(checkRequest);
  server.setErrorHandler(answerError(clock));
  compressAnswers(server);
  server.addHook('onRequest', (request, reply, done) => {
    // Nobody who means well asks again on a connection before the answer: all that waits for one
    // that is never read would fill the memory.
    if (!reply.raw.socket) return request.raw.socket.destroy();
    reply.header('x-content-type-options', 'nosniff').header('referrer-policy', 'no-referrer');
    done();
  });
  if (settings.ALLOWED_ORIGIN)
    server.register(cors, {
      origin: settings.ALLOWED_ORIGIN,
      methods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
      exposedHeaders: ['retry-after', 'date'],
    });

  const sessions = createSessions(pool, clock);
  server.addHook('onClose', listen(pool, 'session_ends', sessions.ends));
  const codes = createCodes({
    pool,
    clock,
    resendSeconds: settings.OTP_RESEND_SECONDS,
    sendCode,
  });
  const google = createGoogleSignIn({
    clock,
    clientId: settings.GOOGLE_WEB_CLIENT_ID,
    keysAddress: settings.GOOGLE_KEYS_URL,
  });
  const latestRelease = createReleases(pool, clock);
  const authServices = { ...services, sessions, codes, google };

  server.register(authRoutes, authServices);
  server.register(releaseRoutes, { ...services, latestRelease });
  server.register(contentRoutes);
  server.register(helpRoutes, services);
  server.register(pageRoutes, {
    contactEmail: settings.CONTACT_EMAIL,
    appOrigin: settings.ALLOWED_ORIGIN,
  });

  server.decorateRequest('userId', '');
  server.decorateRequest('sessionId', 0);
  server.register(async (signedIn) => {
    signedIn.addHook('onRequest', sessionCheck(sessions, clock));
    limitConcurrencyPerUser(signedIn);
    signedIn.addHook('onRequest', refuseOutdated(latestRelease, clock));
    signedIn.addHook('onRoute', (route) => {
      route.bodyLimit ??= 256 * 1024;
    });
    for (const routes of [
      accountRoutes,
      identityRoutes,
      cycleRoutes,
      dailyRoutes,
      readingRoutes,
      communityRoutes,
      pushRoutes,
      helpFeedbackRoutes,
      supportRoutes,
      partnerRoutes,
      assistantRoutes,
    ])
      signedIn.register(async (resource) => {
        limitConcurrency(resource, Math.floor(0.75 * pool.options.max));
        resource.register(routes, authServices);
      });
  });

  if (settings.WEB_DIR) serveWebApp(server, settings.WEB_DIR);
  else
    server.setNotFoundHandler(() => {
      throw new ApiError(404, 'NOT_FOUND');
    });
  return server;
}
