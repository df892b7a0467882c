import type { HistoryItem } from 'domain/api/reading';
import type { ExperienceMode } from 'domain/experience';
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { useAppStore } from '@/core/appStore';
import { type ResourceState, useReadingResource } from '@/core/useReadingResource';
import { useReadingState } from '../bookmarksStore';
import type { LearningPath } from '../paths/learningPaths';
import { type ReadingLibrary, readingRepository } from '../readingRepository';
import { useLearningHistory } from '../useLearningHistory';

/** What the education tab is made of. */
export type Education = {
  mode: ExperienceMode;
  library: ReadingLibrary;
  /** In the back end's order. */
  paths: ResourceState<LearningPath[]>;
  history: ResourceState<HistoryItem[]>;
};

export function useEducation() {
  const mode = useAppStore(({ experience }) => experience);
  const loader = useCallback(() => readingRepository.getLibrary(mode), [mode]);
  const library = useReadingResource(loader);
  const paths = useReadingResource(readingRepository.getLearningPaths);
  const history = useLearningHistory();
  const refreshSaved = useReadingState((state) => state.refresh);
  useFocusEffect(
    useCallback(() => {
      refreshSaved();
    }, [refreshSaved]),
  );
  return {
    mode,
    library,
    paths,
    history,
    refreshing: library.refreshing || paths.refreshing,
    refresh() {
      library.retry();
      paths.retry();
      history.retry();
      refreshSaved();
    },
  };
}
