/*
 * Answers from memory with what the library held at the start. Lists, articles and pictures are
 * prepared once, and `sendWithEtag` then sends them or tells the reader that hers is still good.
 * Only a list of articles that is searched, filtered or cut short is worked out for each request.
 * What a request names is used as a key or as a query, never as the path of a file.
 */
import { type ArticleList, articleQuery, type CoverQuery, coverQuery } from 'domain/api/content';
import type { FastifyPluginAsync, RawServerDefault } from 'fastify';
import { preparedJson, preparedPicture, sendWithEtag } from '../http/cachedAnswer';
import type { ZodTypes } from '../http/validation';
import { readLibrary } from './library';
import { createSearch, searchedArticle } from './search';

type ContentRoutes = FastifyPluginAsync<Record<never, never>, RawServerDefault, ZodTypes>;

/**
 * 86400 seconds. A cover keeps its address when its picture changes, so a browser may go on
 * showing the old one for that long.
 */
const A_DAY = 'public, max-age=86400';
/**
 * 31536000 seconds are 365 days, and `immutable` spares even the question whether it has changed.
 * It suits only addresses that will never stand for another picture.
 */
const FOR_EVER = 'public, max-age=31536000, immutable';

/** What everybody may read, signed in or not. It changes only with a new start. */
export const contentRoutes: ContentRoutes = async (server) => {
  const library = await readLibrary();
  const search = createSearch(library.articles.map(searchedArticle));

  // `total` is taken before the cut, so the reader can tell that there is more. A missing or empty
  // category lets each article through.
  const find = (query: string, category: string | undefined, limit: number): ArticleList => {
    const found = search(query, ({ categoryId }) => !category || categoryId === category);
    return { entries: found.slice(0, limit).map(({ entry }) => entry), total: found.length };
  };
  const count = library.articles.length;
  // The limit is the number of articles, so this list is complete.
  const everything = preparedJson(find('', undefined, count));
  server.get(
    '/v1/content/articles',
    { schema: { querystring: articleQuery } },
    async (request, reply) => {
      const { q, category, limit } = request.query;
      // A limit above the count asks for the same list. With 60 articles, 60 and 500 both get the
      // prepared answer, while 20 is worked out anew.
      const isEverything = !q && !category && limit >= count;
      return isEverything ? sendWithEtag(everything, request, reply) : find(q, category, limit);
    },
  );

  // Here the whole article is prepared, with the body that the lists leave out.
  const articles = new Map(library.articles.map((article) => [article.id, preparedJson(article)]));
  server.get<{ Params: { id: string } }>('/v1/content/articles/:id', async (request, reply) =>
    sendWithEtag(articles.get(request.params.id), request, reply),
  );

  const categories = preparedJson(library.categories);
  server.get('/v1/content/categories', async (request, reply) =>
    sendWithEtag(categories, request, reply),
  );

  const paths = preparedJson(library.paths);
  server.get('/v1/content/paths', async (request, reply) => sendWithEtag(paths, request, reply));

  const stories = preparedJson(library.stories);
  server.get('/v1/content/stories', async (request, reply) =>
    sendWithEtag(stories, request, reply),
  );

  // The keys are those of `readCovers`, such as `KQ001/card`; the route puts them together again
  // from the id and the size.
  const covers = new Map(
    [...library.covers].map(([name, bytes]) => [name, preparedPicture(bytes, A_DAY)]),
  );
  server.get<{ Params: { id: string }; Querystring: CoverQuery }>(
    '/v1/content/covers/:id',
    { schema: { querystring: coverQuery } },
    async (request, reply) =>
      sendWithEtag(covers.get(`${request.params.id}/${request.query.size}`), request, reply),
  );

  // Keyed again by hash, as the address holds the hash and not the name under which the library
  // keeps the picture.
  const storyPictures = new Map(
    [...library.storyPictures.values()].map(({ hash, bytes }) => [
      hash,
      preparedPicture(bytes, FOR_EVER),
    ]),
  );
  server.get<{ Params: { hash: string } }>(
    '/v1/content/story-images/:hash',
    async (request, reply) => sendWithEtag(storyPictures.get(request.params.hash), request, reply),
  );
};
