import type { CalendarPhases, CyclePrediction, DateRange, PhaseReason } from '../api/cycle';
import { addDateDays, type DateKey, dateFromDay, dateNumber } from '../dateKeys';
import { daysToPeriod } from './nextPeriod';

/** Estimated lengths for which a calendar can say anything about the phases. */
export const CALENDAR_PHASE_LENGTH_RANGE = { min: 21, max: 60 };
/** A cycle that varies by more days than this has no phases to show. */
const MOST_VARIATION = 7;

export function predictCalendarPhases(
  prediction: Omit<CyclePrediction, keyof CalendarPhases>,
): CalendarPhases {
  const { anchorStart, periodStart, estimatedLength, generatedOn } = prediction;
  if (
    prediction.forecastStatus !== 'available' ||
    !anchorStart ||
    !periodStart ||
    !estimatedLength
  ) {
    return noPhases('period_prediction_unavailable');
  }
  if (
    prediction.predictability === 'variable' ||
    (prediction.variationDays ?? 0) > MOST_VARIATION
  ) {
    return noPhases('variable_cycle');
  }
  if ((daysToPeriod(prediction, generatedOn) ?? 0) < 0) return noPhases('period_estimate_elapsed');
  if (!hasCalendarPhases(estimatedLength)) return noPhases('outside_calendar_range');
  const fertileWindow = fertileDays(anchorStart, estimatedLength);
  return {
    ovulationDate: fertileWindow.end,
    fertileWindow,
    pmsWindow: { start: addDateDays(periodStart, -7), end: addDateDays(periodStart, -1) },
    phaseSource: 'calendar',
    phaseReasonCodes: [
      calendarBasis(prediction.source),
      'calendar_not_confirmed',
      ...(prediction.sampleCount < 3 ? (['limited_history'] as const) : []),
    ],
  };
}

export function hasCalendarPhases(cycleLength: number): boolean {
  const { min, max } = CALENDAR_PHASE_LENGTH_RANGE;
  return min <= cycleLength && cycleLength <= max;
}

/** The five days before ovulation and the day itself. */
export function fertileDays(cycleStart: DateKey, cycleLength: number): DateRange {
  const ovulation = dateNumber(cycleStart) + cycleLength - 15;
  return { start: dateFromDay(ovulation - 5), end: dateFromDay(ovulation) };
}

export function noPhases(reason: PhaseReason): CalendarPhases {
  return {
    ovulationDate: null,
    fertileWindow: null,
    pmsWindow: null,
    phaseSource: 'none',
    phaseReasonCodes: [reason],
  };
}

function calendarBasis(source: CyclePrediction['source']): PhaseReason {
  if (source === 'initial') return 'initial_calendar';
  return source === 'self_report' ? 'self_report_calendar' : 'history_calendar';
}
