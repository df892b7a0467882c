import type { CalendarPhases, CyclePrediction, ForecastReason, PhaseReason } from '../api/cycle';
import { addDateDays, type DateKey, daysBetween } from '../dateKeys';
import { sortedByStart } from './episodes';
import { recordedIntervals, unusualAmong, usualOf } from './intervals';
import { noPhases, predictCalendarPhases } from './phases';
import { type CyclePredictionInput, checkInput } from './predictionInput';
import { COUNTED_CYCLES, SUFFICIENT_LENGTHS } from './sample';

/** Assumed while nothing is known of her own cycles. */
export const INITIAL_CYCLE_LENGTH = 28;
const MODEL_VERSION = 'history-median-v4-initial-personalization';

type PeriodForecast = Omit<CyclePrediction, keyof CalendarPhases>;

/** What her records say of her cycles, before anybody asks whether a next one can be foreseen. */
type ObservedCycles = ReturnType<typeof observeCycles>;

export function observeCycles(input: CyclePredictionInput) {
  checkInput(input);
  const periods = sortedByStart(input.episodes).filter(
    ({ contextId }) => contextId === input.contextId,
  );
  const lengths = observeLengths(input);
  const estimate = estimateLength(input, lengths.counts.observedLengths, lengths.lengthsBefore);
  const anchor = periods.at(-1)?.start ?? null;
  const nextStart = anchor && estimate && addDateDays(anchor, estimate.length);
  return { ...lengths, periods, anchor, estimate, nextStart };
}

/** How far a stage of life lets her next period be foreseen. */
export type Foresight = {
  /** Stands where a forecast would, and says why there is none; null while forecasts are made. */
  insteadOfForecast: string | null;
  /** Why, as a forecast says it; where it is missing, she has only to wait for her next period. */
  pausedBy?: ForecastReason;
  /** Why the next period is foreseen but roughly, and no fertile days are. */
  phasesHiddenBy?: PhaseReason;
};

/** What can be foreseen from there. */
export function predictCycle(
  input: CyclePredictionInput,
  observed: ObservedCycles,
  foresight: Foresight,
): CyclePrediction {
  const forecast = forecastPeriod(input, observed, foresight);
  const { phasesHiddenBy } = foresight;
  const isHidden = phasesHiddenBy && forecast.forecastStatus === 'available';
  const phases = isHidden ? noPhases(phasesHiddenBy) : predictCalendarPhases(forecast);
  return { ...forecast, ...phases };
}

function forecastPeriod(
  input: CyclePredictionInput,
  { anchor, estimate, nextStart, counts, predictability, reasonCodes }: ObservedCycles,
  { insteadOfForecast, pausedBy, phasesHiddenBy }: Foresight,
): PeriodForecast {
  const unknown = unknownForecast(input, anchor);
  const suspended = (reason: ForecastReason): PeriodForecast => ({
    ...unknown,
    ...counts,
    forecastStatus: 'suspended',
    reasonCodes: [reason],
  });
  if (input.lifeStage !== 'natural') return suspended(`unsupported_${input.lifeStage}`);
  if (input.forecastEnabled === false) return suspended('prediction_disabled');
  if (pausedBy) return suspended(pausedBy);
  if (anchor === null) return { ...unknown, reasonCodes: ['missing_anchor'] };

  const isConfirmed = isConfirmedToday(input, anchor);
  const observed: PeriodForecast = {
    ...unknown,
    ...counts,
    predictability,
    trackingStatus: isConfirmed ? 'confirmed_no_new_period' : 'unknown',
    reasonCodes,
  };
  if (!estimate)
    return { ...observed, reasonCodes: [...observed.reasonCodes, 'missing_cycle_length'] };
  if (insteadOfForecast)
    return { ...observed, reasonCodes: [...observed.reasonCodes, 'awaiting_return'] };
  const isSufficient =
    !estimate.isManual &&
    !phasesHiddenBy &&
    observed.sampleCount >= SUFFICIENT_LENGTHS &&
    !observed.reasonCodes.includes('unusual_interval');
  const hasWindow = isSufficient && observed.variationDays !== 0;
  return {
    ...observed,
    forecastStatus: 'available',
    source: estimate.source,
    estimatedLength: estimate.length,
    periodStart: nextStart,
    dataQuality: isSufficient ? 'sufficient' : 'limited',
    ...(hasWindow ? startWindow(anchor, observed) : {}),
    reasonCodes: [
      ...observed.reasonCodes,
      ...basisReasons(estimate.source, observed.sampleCount),
      hasWindow ? 'historical_range_not_calibrated' : 'no_calibrated_window',
    ],
  };
}

function unknownForecast(input: CyclePredictionInput, anchor: DateKey | null): PeriodForecast {
  return {
    anchorStart: anchor,
    generatedOn: input.today,
    modelVersion: MODEL_VERSION,
    inputRevision: input.inputRevision,
    forecastStatus: 'insufficient_data',
    trackingStatus: 'unknown',
    timingStatus: 'unknown',
    source: 'none',
    dataQuality: 'insufficient',
    predictability: 'unknown',
    sampleCount: 0,
    excludedCount: 0,
    variationDays: null,
    observedLengths: [],
    cycleDay: anchor === null ? null : daysBetween(anchor, input.today) + 1,
    estimatedLength: null,
    periodStart: null,
    window: null,
    daysPastWindow: null,
    reasonCodes: [],
  };
}

function isConfirmedToday({ noNewPeriod, today }: CyclePredictionInput, anchor: DateKey): boolean {
  return noNewPeriod?.anchor === anchor && noNewPeriod.through === today;
}

/** What a lone cycle is held against; irregular ones may have any length. */
export const expectedLength = ({
  usualLength,
  selfReportedRegularity,
}: Pick<CyclePredictionInput, 'usualLength' | 'selfReportedRegularity'>): number | undefined =>
  usualLength ?? (selfReportedRegularity === 'irregular' ? undefined : INITIAL_CYCLE_LENGTH);

/** What the recorded cycles say, without those left out by her, as hormonal or as unusual. */
function observeLengths(input: CyclePredictionInput) {
  const allIntervals = recordedIntervals(input.episodes);
  const unusual = new Set(unusualAmong(allIntervals, expectedLength(input)));
  const isOwn = ({ episode }: (typeof allIntervals)[number]) =>
    episode.contextId === input.contextId;
  const included = allIntervals.filter(({ episode }) => !episode.excludedReason);
  const usual = included.filter((interval) => !unusual.has(interval));
  const lengths = usual
    .filter(isOwn)
    .map(({ length }) => length)
    .slice(-COUNTED_CYCLES);
  const unusualCount = included.filter(isOwn).length - usual.filter(isOwn).length;
  const excludedCount = allIntervals.filter(isOwn).length - included.filter(isOwn).length;
  const isIrregular = input.selfReportedRegularity === 'irregular';
  const reasonCodes: ForecastReason[] = [];
  if (isIrregular) reasonCodes.push('self_reported_irregular');
  if (unusualCount > 0) reasonCodes.push('unusual_interval');
  if (excludedCount > 0) reasonCodes.push('excluded_cycles');
  const predictability: CyclePrediction['predictability'] = isIrregular
    ? 'variable'
    : lengths.length >= SUFFICIENT_LENGTHS
      ? 'limited'
      : 'unknown';
  return {
    counts: {
      sampleCount: lengths.length,
      excludedCount,
      variationDays: lengths.length >= 2 ? Math.max(...lengths) - Math.min(...lengths) : null,
      observedLengths: lengths,
    },
    predictability,
    reasonCodes,
    /** Those of cycles before a pregnancy. */
    lengthsBefore: usual.filter((interval) => !isOwn(interval)).map(({ length }) => length),
  };
}

type LengthEstimate = {
  source: CyclePrediction['source'];
  length: number;
  isManual?: boolean;
};

function estimateLength(
  { usualLength, forceManualLength, selfReportedRegularity }: CyclePredictionInput,
  lengths: readonly number[],
  lengthsBefore: readonly number[],
): LengthEstimate | null {
  if (forceManualLength && usualLength !== undefined) {
    return { source: 'self_report', length: usualLength, isManual: true };
  }
  if (lengths.length > 0) return { source: 'history', length: usualOf(lengths) };
  if (lengthsBefore.length > 0)
    return { source: 'earlier_history', length: usualOf(lengthsBefore) };
  if (usualLength !== undefined) return { source: 'self_report', length: usualLength };
  // No fair guess for an irregular cycle, nor for one whose length she wants to enter herself.
  if (forceManualLength || selfReportedRegularity === 'irregular') return null;
  return { source: 'initial', length: INITIAL_CYCLE_LENGTH };
}

function basisReasons(source: CyclePrediction['source'], sampleCount: number): ForecastReason[] {
  if (sampleCount >= SUFFICIENT_LENGTHS) return [];
  if (sampleCount > 0) return ['limited_history'];
  if (source === 'earlier_history') return ['limited_history'];
  return [
    'limited_history',
    source === 'initial' ? 'initial_28_day_assumption' : 'self_report_estimate',
  ];
}

/** From the shortest to the longest observed length, and where today stands against it. */
function startWindow(
  anchor: DateKey,
  { observedLengths, generatedOn, trackingStatus }: PeriodForecast,
): Pick<PeriodForecast, 'window' | 'timingStatus' | 'daysPastWindow'> {
  const start = addDateDays(anchor, Math.min(...observedLengths));
  const end = addDateDays(anchor, Math.max(...observedLengths));
  const window = { start, end, kind: 'historical_range' } as const;
  if (generatedOn < start) return { window, timingStatus: 'before_window', daysPastWindow: null };
  if (generatedOn <= end) return { window, timingStatus: 'within_window', daysPastWindow: null };
  const isConfirmed = trackingStatus === 'confirmed_no_new_period';
  return {
    window,
    timingStatus: 'past_window',
    daysPastWindow: isConfirmed ? daysBetween(end, generatedOn) : null,
  };
}
