import type { HelpArticle, HelpCatalog } from 'domain/api/help';
import type { HelpFeedbackRequest, ReportMissRequest } from 'domain/api/support';
import { fetchContent, sendPublic } from '@/core/backend/publicContent';
import { signedInRequest } from '@/core/backend/session';
import { report } from '@/core/loading/report';
import { singleFlight } from '@/core/loading/singleFlight';
import { isShown } from './shownHelp';

const FRESH_FOR = 600_000;
/** The back end takes no longer ones. */
const LONGEST_QUERY = 120;

let held: { articles: HelpArticle[]; until: number } | undefined;

const fetchCatalog = singleFlight(async () => {
  const { articles } = await fetchContent<HelpCatalog>('/v1/help');
  held = { articles: articles.filter(isShown), until: Date.now() + FRESH_FOR };
  return held.articles;
});

/** All help articles; those read earlier do when there is no connection now. */
async function catalog(): Promise<HelpArticle[]> {
  if (held && held.until > Date.now()) return held.articles;
  try {
    return await fetchCatalog();
  } catch (error) {
    if (held) return held.articles;
    throw error;
  }
}

export const helpRepository = {
  catalog,

  /** What was read last, at once. */
  known: (): HelpArticle[] => held?.articles ?? [],

  /** One article, also of a feature that is switched off: an old link may lead to it. */
  async article(id: string): Promise<HelpArticle> {
    const own = (await catalog()).find((article) => article.id === id);
    return own ?? fetchContent(`/v1/help/articles/${encodeURIComponent(id)}`);
  },

  /** Tells which help is missing; nobody waits for it. */
  reportMiss(query: string): void {
    const body: ReportMissRequest = { query: query.slice(0, LONGEST_QUERY) };
    sendPublic('/v1/help/misses', body).catch(report);
  },

  async feedback(id: string, feedback: HelpFeedbackRequest): Promise<void> {
    const path = `/v1/me/help/feedback/${encodeURIComponent(id)}`;
    await signedInRequest('AUTH_REQUIRED')(path, 'PUT', feedback);
  },
};
