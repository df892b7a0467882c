import type { HistoryItem } from 'domain/api/reading';
import type { ExperienceMode } from 'domain/experience';
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { useAppStore } from '@/core/account/appStore';
import { type ResourceState, useReadingResource } from '@/core/loading/useReadingResource';
import { useCycle } from '@/cycle/data/useCycle';
import { useReadingState } from '../bookmarksStore';
import type { LearningPath } from '../paths/learningPaths';
import type { HerReading } from '../picks/lifeReading';
import { useLifeReading } from '../picks/useLifeReading';
import { type ReadingLibrary, readingRepository } from '../readingRepository';
import { useLearningHistory } from '../useLearningHistory';
import { type EducationOrder, educationOrder } from './educationOrder';

/** What the education tab is made of. */
export type Education = {
  mode: ExperienceMode;
  life: HerReading;
  order: EducationOrder;
  library: ReadingLibrary;
  /** In the back end's order. */
  paths: ResourceState<LearningPath[]>;
  history: ResourceState<HistoryItem[]>;
};

/** With the week of pregnancy that she reads about. */
export function useEducation(week: number | undefined) {
  const mode = useAppStore(({ experience }) => experience);
  const cycle = useCycle();
  const life = useLifeReading(cycle);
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
    life,
    order: educationOrder(mode, week, life),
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
