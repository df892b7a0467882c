import type { HelpCatalog } from 'domain/api/help';
import type { FastifyPluginAsync } from 'fastify';
import { give, preparedJson } from '../content/preparedAnswer';
import { readHelpArticles } from './articles';

/** How the app is used, for everybody, signed in or not. */
export const helpRoutes: FastifyPluginAsync = async (server) => {
  const articles = await readHelpArticles();
  const catalog = preparedJson({ articles } satisfies HelpCatalog);
  server.get('/v1/help', async (request, reply) => give(catalog, request, reply));

  const byId = new Map(articles.map((article) => [article.id, preparedJson(article)]));
  server.get<{ Params: { id: string } }>('/v1/help/articles/:id', async (request, reply) =>
    give(byId.get(request.params.id), request, reply),
  );
};
