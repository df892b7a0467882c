import type { ArticleList } from 'domain/api/content';
import { useCallback, useEffect, useState } from 'react';
import { type ResourceState, useReadingResource } from '@/core/loading/useReadingResource';
import { readingRepository } from './readingRepository';

const PAUSE_MS = 300;

/** Stands under every search that finds nothing: she may have typed what can't wait. */
export const inAnEmergency = 'اگر حالت بد است، منتظر نمان و به 115 زنگ بزن.';
export const notSearched = `دوباره تلاش کن. ${inAnEmergency}`;

/** Searches the library once she stops typing. */
export function useContentSearch(query: string, category?: string): ResourceState<ArticleList> {
  const [asked, setAsked] = useState(query);
  useEffect(() => {
    const timer = setTimeout(() => setAsked(query), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [query]);

  const loader = useCallback(
    async () =>
      asked.trim() ? readingRepository.search(asked, category) : { entries: [], total: 0 },
    [asked, category],
  );
  const resource = useReadingResource(loader);
  return { ...resource, loading: resource.loading || query !== asked };
}
