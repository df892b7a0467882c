import type { CycleSnapshot } from 'domain/api/cycle';
import { recordedPeriodLength } from 'domain/cycle/episodes';
import type { ProfileAnswers } from '@/core/answers/profileAnswers';
import { countedLengths, usualCycleLength } from '@/cycle/rules/countedLengths';

/** The lengths in days that her record, or a setting, knows better than her first guess. */
export function recordedLengths(cycle: CycleSnapshot): ProfileAnswers {
  const { episodes, periodDays, personalization, usualPeriodLength } = cycle;
  const isCycleKnown =
    personalization?.cycleMode === 'manual' || countedLengths(cycle).lengths.length > 0;
  const cycleLength = isCycleKnown && usualCycleLength(cycle);
  const periodLength =
    personalization?.periodMode === 'manual'
      ? usualPeriodLength
      : recordedPeriodLength(episodes, periodDays, episodes.at(-1)?.contextId ?? '');
  return {
    ...(cycleLength && { 'cycle-length.0': [String(cycleLength)] }),
    ...(periodLength && { 'period-length.0': [String(periodLength)] }),
  };
}
