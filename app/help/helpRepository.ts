import type { HelpArticle, HelpCatalog } from 'domain/api/help';
import { fetchContent } from '@/core/publicContent';

const FRESH_FOR = 600_000;

let held: { articles: HelpArticle[]; until: number } | undefined;
let pending: Promise<HelpArticle[]> | undefined;

async function fetchCatalog() {
  const { articles } = (await fetchContent('/v1/help')) as HelpCatalog;
  held = { articles, until: Date.now() + FRESH_FOR };
  return articles;
}

export const helpRepository = {
  /** All help articles; those read earlier do when there is no connection now. */
  async catalog(): Promise<HelpArticle[]> {
    if (held && held.until > Date.now()) return held.articles;
    pending ??= fetchCatalog().finally(() => {
      pending = undefined;
    });
    try {
      return await pending;
    } catch (error) {
      if (held) return held.articles;
      throw error;
    }
  },
};
