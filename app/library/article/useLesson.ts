import type { ReadingEntry } from 'domain/api/content';
import { useCallback } from 'react';
import { useReadingResource } from '@/core/loading/useReadingResource';
import type { LearningPath } from '../paths/learningPaths';
import { readingRepository } from '../readingRepository';

export type Lesson = {
  path: LearningPath;
  /** Counted from 1. */
  place: number;
  /** None after the last lesson. */
  next: ReadingEntry | undefined;
};

/** An article's place in the path that it was opened from. */
export function useLesson(articleId: string, pathId: string | undefined) {
  const loader = useCallback(async (): Promise<Lesson | undefined> => {
    if (!pathId) return undefined;
    const path = (await readingRepository.getLearningPaths()).find(({ id }) => id === pathId);
    const index = path?.lessons.findIndex(({ id }) => id === articleId) ?? -1;
    if (!path || index < 0) return undefined;
    return { path, place: index + 1, next: path.lessons[index + 1] };
  }, [articleId, pathId]);
  return useReadingResource(loader);
}
