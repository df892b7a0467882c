/*
 * Builds the addresses of a path and of a lesson in it.
 */
import type { ReadingEntry } from 'domain/api/content';
import { type Href, router } from 'expo-router';
import type { LearningPath } from './learningPaths';

type Named = Pick<LearningPath, 'id'>;

export const pathAddress = ({ id }: Named): Href => ({
  pathname: '/(app)/learning-path',
  params: { id },
});

/**
 * Here `id` is the article's; the path's own travels beside it as `pathId`.
 */
export const lessonAddress = (path: Named, { id }: Pick<ReadingEntry, 'id'>): Href => ({
  pathname: '/(app)/article',
  params: { id, pathId: path.id },
});

export const openLearningPath = (path: Named) => router.push(pathAddress(path));
