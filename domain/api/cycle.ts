import { z } from 'zod';
import type { BlockedRange } from '../cycle/pregnancy';
import type { DateKey } from '../dateKeys';
import type { Life } from '../life/stage';
import type { Time } from '../life/times';
import { dataClass } from './dataClass';
import { dateKey, dateKeys } from './dateKey';
import { refusedAs } from './refusedAs';

/** The journal's revision that the change was made against. */
const write = z.object({ dataClass, expectedRevision: z.int().min(0) });
const dayCount = z.int().min(1).max(365);
/** More than a life has. The forecast and the history look at each of them again and again. */
const mostStarts = 1000;
const mostDays = 6000;

export const saveJournalRequest = write.extend({
  /** The complete set of recorded days; a day that is missing is deleted. */
  days: refusedAs(
    'INVALID_JOURNAL',
    dateKeys.refine(({ length }) => length <= mostDays),
  ),
  /** Those among the days that begin a period. */
  starts: refusedAs(
    'INVALID_JOURNAL',
    dateKeys.refine(({ length }) => length <= mostStarts),
  ),
});
export type SaveJournalRequest = z.infer<typeof saveJournalRequest>;

const confirmedDay = refusedAs('INVALID_CONFIRMATION', dateKey);

export const confirmNoNewPeriodRequest = write.extend({
  anchor: confirmedDay,
  through: confirmedDay,
});
export type ConfirmNoNewPeriodRequest = z.infer<typeof confirmNoNewPeriodRequest>;

export const updateEpisodeRequest = write
  .extend({
    intervalComplete: z.boolean().optional(),
    excludedReason: z.literal('user_marked_exception').nullable().optional(),
  })
  .refine(
    (change) => (change.intervalComplete === undefined) !== (change.excludedReason === undefined),
    'INVALID_EPISODE_CHANGE',
  );
export type UpdateEpisodeRequest = z.infer<typeof updateEpisodeRequest>;

/** One change at a time. */
export type EpisodeChange =
  | { intervalComplete: boolean }
  | { excludedReason: 'user_marked_exception' | null };

const lengthMode = z.enum(['history', 'manual']);

const cyclePersonalization = z
  .object({
    cycleMode: lengthMode,
    periodMode: lengthMode,
    cycleLength: dayCount.nullable(),
    periodLength: dayCount.nullable(),
    forecastEnabled: z.boolean(),
  })
  .refine((value) => value.cycleMode === 'history' || value.cycleLength !== null)
  .refine((value) => value.periodMode === 'history' || value.periodLength !== null);
export type CyclePersonalization = z.infer<typeof cyclePersonalization>;

export const savePersonalizationRequest = write.extend({
  value: refusedAs('INVALID_PERSONALIZATION', cyclePersonalization),
});

export const setUsualLengthRequest = write.extend({
  length: refusedAs('INVALID_USUAL_LENGTH', dayCount),
});

/** One recorded period. */
export type CycleEpisode = {
  start: DateKey;
  /** Last recorded day; absent while the newest period has only its first day. */
  end?: DateKey;
  /** The stretch of the account's life that the period belongs to; a pregnancy begins a new one. */
  contextId: string;
  /** Why this cycle stays out of the estimates: she left it out, or it is none of her own. */
  excludedReason: 'user_marked_exception' | 'hormonal_method' | 'after_birth' | null;
  /** She confirmed that the time to the next start is one whole cycle. */
  intervalComplete: boolean;
};

export type DateRange = { start: DateKey; end: DateKey };

export type ForecastReason =
  | `unsupported_${string}`
  | 'prediction_disabled'
  | 'past_menopause'
  | 'positive_test'
  | 'missing_anchor'
  | 'self_reported_irregular'
  | 'unusual_interval'
  | 'excluded_cycles'
  | 'missing_cycle_length'
  | 'awaiting_return'
  | 'limited_history'
  | 'initial_28_day_assumption'
  | 'self_report_estimate'
  | 'no_calibrated_window'
  | 'historical_range_not_calibrated';

export type PhaseReason =
  | 'period_prediction_unavailable'
  | 'variable_cycle'
  | 'period_estimate_elapsed'
  | 'after_hormonal_method'
  | 'outside_calendar_range'
  | 'cycle_too_short_for_calendar_rule'
  | 'initial_calendar'
  | 'history_calendar'
  | 'self_report_calendar'
  | 'calendar_not_confirmed'
  | 'limited_history';

/** Ovulation, fertile days and the days before the period, as far as a calendar can tell them. */
export type CalendarPhases = {
  ovulationDate: DateKey | null;
  fertileWindow: DateRange | null;
  pmsWindow: DateRange | null;
  phaseSource: 'none' | 'calendar';
  phaseReasonCodes: PhaseReason[];
};

export type CyclePrediction = CalendarPhases & {
  /** First day of the current cycle. */
  anchorStart: DateKey | null;
  /** The day the forecast was made for. */
  generatedOn: DateKey;
  modelVersion: string;
  /** Revision of the journal it was made from; writes send it back as their expected revision. */
  inputRevision: number;
  forecastStatus: 'available' | 'insufficient_data' | 'suspended';
  trackingStatus: 'unknown' | 'confirmed_no_new_period';
  /** Where the day stands against the window. */
  timingStatus: 'unknown' | 'before_window' | 'within_window' | 'past_window';
  /** What the estimated length rests on. */
  source: 'none' | 'initial' | 'history' | 'earlier_history' | 'self_report';
  dataQuality: 'insufficient' | 'limited' | 'sufficient';
  predictability: 'unknown' | 'limited' | 'variable';
  sampleCount: number;
  excludedCount: number;
  /** Longest minus shortest observed length. */
  variationDays: number | null;
  /** Oldest first, at most twelve. */
  observedLengths: number[];
  /** The first day of the cycle is day 1. */
  cycleDay: number | null;
  estimatedLength: number | null;
  periodStart: DateKey | null;
  /** Likely next starts. */
  window: (DateRange & { kind: 'historical_range' }) | null;
  /** Days since the window's end, once she confirmed that no new period has started. */
  daysPastWindow: number | null;
  reasonCodes: ForecastReason[];
};

export type CycleHistoryItem = {
  start: DateKey;
  /** Number of recorded days. */
  periodDays: number;
  /** How long the period was; null while the recorded days can't tell, as a lone first day. */
  periodLength: number | null;
  fertileFrom?: DateKey;
  fertileTo?: DateKey;
} & (
  | { current: true; elapsed: number; length?: undefined; nextPeriod: null }
  | {
      current: false;
      length: number;
      elapsed?: undefined;
      nextPeriod: DateKey;
      /** Why the cycle counts neither for a forecast nor for an average; null when it does. */
      leftOut: NonNullable<CycleEpisode['excludedReason']> | 'unusual_interval' | null;
    }
);

/** All the server knows about her cycle today; the reply to every read and every write. */
export type CycleSnapshot = {
  revision: number;
  /** Where she stands in her life. */
  life: Life;
  /** All that is known of her past; an older back end doesn't tell it. */
  times?: Time[];
  prediction: CyclePrediction;
  /** The next start as it was first estimated for this cycle. */
  initialPrediction: { periodStart: DateKey | null };
  /** Newest first. */
  history: CycleHistoryItem[];
  /** Every recorded day, ascending. */
  periodDays: DateKey[];
  /** Oldest first. */
  episodes: CycleEpisode[];
  usualLength?: number;
  usualPeriodLength?: number;
  /** Absent until she has chosen something. */
  personalization?: CyclePersonalization;
  /** She confirmed that no new period had started up to this day. */
  lastConfirmationThrough?: DateKey;
  /** Times of pregnancy, in which no period may be recorded. */
  periodBlockedRanges: BlockedRange[];
};
