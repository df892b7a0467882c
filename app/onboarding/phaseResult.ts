import type { StoryPhase } from 'domain/api/content';
import type { CyclePrediction, CycleSnapshot } from 'domain/api/cycle';
import { type DateKey, daysBetween } from 'domain/dateKeys';
import { storyPhase } from '@/cycle/data/storyPhase';

export type OnboardingResult =
  | { status: 'loading' | 'error' | 'missing' | 'paused' | 'uncertain' }
  | { status: 'ready'; phase: StoryPhase };

const ready = (phase: StoryPhase): OnboardingResult => ({ status: 'ready', phase });

/** What can be said of today, or why nothing can. */
export function onboardingResult(
  snapshot: CycleSnapshot | null | undefined,
  today: DateKey,
  loading: boolean,
  error: boolean,
): OnboardingResult {
  if (loading) return { status: 'loading' };
  if (error) return { status: 'error' };
  if (!snapshot) return { status: 'missing' };
  const { prediction, periodDays } = snapshot;
  const { generatedOn, forecastStatus, phaseSource, anchorStart, periodStart } = prediction;
  if (generatedOn !== today) return { status: 'uncertain' };
  if (forecastStatus === 'suspended') return { status: 'paused' };
  if (periodDays.includes(today)) return ready('period');
  if (forecastStatus !== 'available') return { status: 'missing' };
  // Only a day within the current cycle and before the next estimated start has a phase.
  const isWithinCycle = anchorStart && periodStart && anchorStart <= today && today < periodStart;
  if (phaseSource !== 'calendar' || !isWithinCycle) return { status: 'uncertain' };
  if (isUnloggedPeriodDay(snapshot, anchorStart, today)) return ready('period');
  return ready(storyPhase(prediction, today, periodDays) ?? 'other');
}

/** She told when her period began and how long it usually is, but has not logged each day. */
function isUnloggedPeriodDay(
  { usualPeriodLength = 0, prediction, episodes }: CycleSnapshot,
  anchorStart: DateKey,
  today: DateKey,
): boolean {
  if (usualPeriodLength >= (prediction.estimatedLength ?? 0)) return false;
  const end = episodes.find(({ start }) => start === anchorStart)?.end;
  return daysBetween(anchorStart, today) < usualPeriodLength && (!end || today <= end);
}

/** Today's forecast, unless it has passed; or a paused one, which knows why there is none. */
export function onboardingForecast(
  snapshot: CycleSnapshot | null | undefined,
  today: DateKey,
): CyclePrediction | undefined {
  const prediction = snapshot?.prediction;
  if (prediction?.generatedOn !== today) return undefined;
  const { forecastStatus, periodStart } = prediction;
  const isAhead = forecastStatus === 'available' && periodStart !== null && periodStart >= today;
  return isAhead || forecastStatus === 'suspended' ? prediction : undefined;
}
