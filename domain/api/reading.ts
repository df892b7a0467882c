import { z } from 'zod';
import { articleIdPattern } from '../content';
import type { ReadingEntry } from './content';

export const articleParams = z.object({ id: z.string().regex(articleIdPattern) });

export const saveBookmarkRequest = z.object({ saved: z.boolean() });
export type SaveBookmarkRequest = z.infer<typeof saveBookmarkRequest>;

/** In whole percent. */
export const saveProgressRequest = z.object({ progress: z.int().min(0).max(100) });
export type SaveProgressRequest = z.infer<typeof saveProgressRequest>;

/** An article that she has opened. */
export type HistoryItem = ReadingEntry & {
  /** The furthest she ever got, in percent. */
  progress: number;
  lastReadAt: string;
};
