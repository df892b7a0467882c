import type { HistoryItem } from 'domain/api/reading';
import { useAccountStore } from '@/core/accountStore';
import { type LearningPath, resumePath } from '../paths/learningPaths';

const pregnancyCategories = ['C07', 'C08'];

/** The path to read on in. Nobody who lost a pregnancy is asked to read on where she was. */
export function useResumedPath(paths: LearningPath[], history: HistoryItem[]) {
  const lost = useAccountStore(
    ({ account }) => account?.context?.pregnancyExit?.reason === 'ended',
  );
  const fitting = paths.filter(
    ({ categoryId }) => !lost || !pregnancyCategories.includes(categoryId),
  );
  return resumePath(fitting, history);
}
