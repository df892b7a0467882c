import type { HelpCatalog } from 'domain/api/help';
import type { FastifyPluginAsync } from 'fastify';
import { give, preparedJson } from '../content/preparedAnswer';
import { readHelpArticles } from './articles';

/** How the app is used, for everybody, signed in or not. */
export const helpRoutes: FastifyPluginAsync = async (server) => {
  const catalog: HelpCatalog = { articles: await readHelpArticles() };
  const prepared = preparedJson(catalog);
  server.get('/v1/help', async (request, reply) => give(prepared, request, reply));
};
