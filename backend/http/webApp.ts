import { createHash } from 'node:crypto';
import fastifyStatic from '@fastify/static';
import { sceneScript } from 'domain/pregnancyScene';
import type { FastifyInstance } from 'fastify';
import { ApiError } from './errors';

/** Files whose names change with their content, and which no page of the app is named like. */
const versioned = /^\/(_expo|assets)\//;

const A_YEAR = 31_536_000;

/**
 * The app may fetch, frame and run nothing but what this server gives it, so that a slip in it
 * cannot carry anything away. Pictures and framed documents are also made on the page itself, and
 * one script is known by its text.
 */
const policy = [
  "default-src 'self'",
  `script-src 'self' 'sha256-${createHash('sha256').update(sceneScript).digest('base64')}'`,
  "img-src 'self' data: blob:",
  "style-src 'self' 'unsafe-inline'",
  "font-src 'self' data:",
  "frame-src 'self' blob: data:",
  "object-src 'none'",
  "base-uri 'none'",
  "frame-ancestors 'self'",
].join('; ');

/** Serves the built app: its files, and its one page for every address that only the app knows. */
export function serveWebApp(server: FastifyInstance, folder: string): void {
  server.register(fastifyStatic, {
    root: folder,
    index: false,
    dotfiles: 'ignore',
    preCompressed: true,
    cacheControl: false,
    setHeaders(reply, path) {
      const isVersioned = versioned.test(reply.request.url);
      reply.header('cache-control', isVersioned ? `max-age=${A_YEAR}, immutable` : 'no-cache');
      if (/\.html(\.br)?$/.test(path)) reply.header('content-security-policy', policy);
    },
  });
  // Left to the files, the folder itself is forbidden to whoever reads nothing compressed.
  server.get('/', (_request, reply) => reply.sendFile('index.html'));
  server.setNotFoundHandler((request, reply) => {
    const isPage = request.method === 'GET' && !/^\/(v1|_expo|assets)(\/|$)/.test(request.url);
    if (!isPage) throw new ApiError(404, 'NOT_FOUND');
    return reply.sendFile('index.html');
  });
}
