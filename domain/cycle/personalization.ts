import type { CyclePersonalization, CycleSnapshot } from '../api/cycle';

type Known = Pick<CycleSnapshot, 'personalization' | 'usualLength' | 'usualPeriodLength'>;

/** Her settings for the estimates, or what they are before she has chosen any. */
export const cyclePersonalization = (known: Partial<Known>): CyclePersonalization =>
  known.personalization ?? {
    cycleMode: 'history',
    periodMode: 'history',
    cycleLength: known.usualLength ?? null,
    periodLength: known.usualPeriodLength ?? null,
    forecastEnabled: true,
  };
