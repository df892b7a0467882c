/*
 * Builds a complete CycleSnapshot for tests from the few fields a test cares about. Defaults come
 * first and the given values are spread over them, so what a test names wins. The dates are fixed
 * and do not depend on the day the test runs.
 */
import type { CycleEpisode, CyclePrediction, CycleSnapshot } from 'domain/api/cycle';

/**
 * Prediction and episodes are taken out because they are merged field by field: giving only a
 * cycleDay keeps the sampleCount of 0 and the rest.
 */
type Given = Partial<Omit<CycleSnapshot, 'prediction' | 'episodes'>> & {
  prediction?: Partial<CyclePrediction>;
  /**
   * An episode has no default start, so each must bring its own.
   */
  episodes?: (Pick<CycleEpisode, 'start'> & Partial<CycleEpisode>)[];
};

/** A whole snapshot of somebody with cycles of her own, who has recorded only what a test gives. */
export const cycleSnapshot = ({ prediction, episodes = [], ...given }: Given): CycleSnapshot => ({
  revision: 1,
  life: { stage: 'ownCycle' },
  initialPrediction: { periodStart: null },
  history: [],
  periodDays: [],
  periodBlockedRanges: [],
  ...given,
  episodes: episodes.map((episode) => ({
    contextId: '',
    excludedReason: null,
    intervalComplete: false,
    ...episode,
  })),
  prediction: {
    anchorStart: null,
    generatedOn: '2026-06-10',
    modelVersion: '',
    inputRevision: 1,
    forecastStatus: 'available',
    trackingStatus: 'unknown',
    timingStatus: 'unknown',
    source: 'none',
    dataQuality: 'insufficient',
    predictability: 'unknown',
    sampleCount: 0,
    excludedCount: 0,
    variationDays: null,
    observedLengths: [],
    cycleDay: null,
    estimatedLength: null,
    periodStart: null,
    window: null,
    daysPastWindow: null,
    reasonCodes: [],
    ovulationDate: null,
    fertileWindow: null,
    pmsWindow: null,
    phaseSource: 'none',
    phaseReasonCodes: [],
    ...prediction,
  },
});
