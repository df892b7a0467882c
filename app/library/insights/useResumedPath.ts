import type { HistoryItem } from 'domain/api/reading';
import { useAccountStore } from '@/core/accountStore';
import { type LearningPath, resumePath } from '../paths/learningPaths';

/** What she read on before her pregnancy ended is nothing to come back to. */
const endedCategories = { birth: ['C07'], ended: ['C07', 'C08'], correction: [] };

/** The path to read on in. */
export function useResumedPath(paths: LearningPath[], history: HistoryItem[]) {
  const ending = useAccountStore(({ account }) => account?.context?.pregnancyExit?.reason);
  const ended: string[] = ending ? endedCategories[ending] : [];
  const fitting = paths.filter(({ categoryId }) => !ended.includes(categoryId));
  return resumePath(fitting, history);
}
