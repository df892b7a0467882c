import type { ReadingEntry, ServedPath } from 'domain/api/content';
import type { HistoryItem } from 'domain/api/reading';

/** Articles to read one after another. */
export type LearningPath = Omit<ServedPath, 'articleIds' | 'guide'> & {
  guide: NonNullable<ServedPath['guide']>;
  /** Never empty. */
  lessons: [ReadingEntry, ...ReadingEntry[]];
};

/** Puts the articles in the place of their ids; a path of which nothing can be read is left out. */
export function learningPaths(served: ServedPath[], entries: ReadingEntry[]): LearningPath[] {
  const articles = new Map(
    entries.filter(({ format }) => format === 'article').map((entry) => [entry.id, entry]),
  );
  return served.flatMap(({ articleIds, guide, ...path }) => {
    const [first, ...others] = articleIds.flatMap((id) => articles.get(id) ?? []);
    if (!first) return [];
    return {
      ...path,
      guide: guide ?? { goal: path.description, outcomes: [], check: null },
      lessons: [first, ...others],
    };
  });
}

type PathProgress = {
  /** How many lessons she has read to the end. */
  completed: number;
  /** The first lesson that she has not; none when the path is done. */
  next: ReadingEntry | undefined;
  started: boolean;
  /** From 0 to 1. */
  share: number;
};

export function finishedIds(history: HistoryItem[]): Set<string> {
  return new Set(history.filter(({ progress }) => progress >= 100).map(({ id }) => id));
}

export function pathProgress({ lessons }: LearningPath, history: HistoryItem[]): PathProgress {
  const finished = finishedIds(history);
  const completed = lessons.filter(({ id }) => finished.has(id)).length;
  return {
    completed,
    next: lessons.find(({ id }) => !finished.has(id)),
    started: lessons.some((lesson) => history.some(({ id }) => id === lesson.id)),
    share: completed / lessons.length,
  };
}

/**
 * The unfinished path that she read in last, if she didn't leave its category behind. The history's
 * newest item comes first.
 */
export function resumePath(paths: LearningPath[], history: HistoryItem[], leftBehind: string[]) {
  const unfinished = paths.filter(
    (path) => !leftBehind.includes(path.categoryId) && pathProgress(path, history).next,
  );
  for (const { id } of history) {
    const path = unfinished.find(({ lessons }) => lessons.some((lesson) => lesson.id === id));
    if (path) return path;
  }
  return undefined;
}

/** Unknown as soon as one lesson doesn't say how long it takes. */
export function pathReadingMinutes({ lessons }: LearningPath): number | undefined {
  const minutes = lessons.map(({ readingMinutes = 0 }) => readingMinutes);
  return minutes.includes(0) ? undefined : minutes.reduce((sum, each) => sum + each, 0);
}
