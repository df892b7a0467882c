import type { CycleSnapshot } from 'domain/api/cycle';
import { hasAnsweredLately, outlookOn } from 'domain/cycle/nextPeriod';
import { isPeriodDateBlocked } from 'domain/cycle/pregnancy';
import { addDateDays, type DateKey, daysBetween, daysFrom } from 'domain/dateKeys';

const LONGEST_PERIOD = 15;
const LONGEST_DIAL = 90;
/** On more days in a row than these she didn't bleed, even if she counts what came later to the period. */
const MOST_FORGOTTEN = 4;

/** The number of days on the dial; without a current cycle there is none. */
export function cycleWheelLength(snapshot: CycleSnapshot | undefined): number | null {
  if (!snapshot) return null;
  const { anchorStart, estimatedLength, cycleDay } = snapshot.prediction;
  if (!anchorStart || !estimatedLength || !cycleDay) return null;
  if (cycleDay < 1 || cycleDay > LONGEST_DIAL) return null;
  return Math.min(LONGEST_DIAL, Math.max(2, estimatedLength, cycleDay));
}

function periodLength(snapshot: CycleSnapshot): number | undefined {
  const length = snapshot.usualPeriodLength;
  const known = Number.isInteger(length) && length && length >= 1 && length <= LONGEST_PERIOD;
  return known ? length : undefined;
}

/** What is left of the current period and not logged yet. */
export function estimatedPeriodDays(
  snapshot: CycleSnapshot | undefined,
  today: DateKey,
): DateKey[] {
  const anchor = snapshot?.prediction.anchorStart;
  const length = snapshot && periodLength(snapshot);
  if (!anchor || !length || snapshot.prediction.forecastStatus === 'suspended') return [];
  const lastLogged = snapshot.periodDays.findLast((day) => day >= anchor) ?? anchor;
  return daysFrom(anchor, length).filter((day) => day > lastLogged && day >= today);
}

/** The days of the next period. */
function predictedPeriodDays(snapshot: CycleSnapshot | undefined, today: DateKey): DateKey[] {
  const start = snapshot?.prediction.periodStart;
  const length = snapshot && periodLength(snapshot);
  if (!start || !length || snapshot.prediction.forecastStatus !== 'available') return [];
  return daysFrom(start, length).filter((day) => day >= today);
}

export function estimatedBleedingDays(
  snapshot: CycleSnapshot | undefined,
  today: DateKey,
): DateKey[] {
  const days = [...estimatedPeriodDays(snapshot, today), ...predictedPeriodDays(snapshot, today)];
  return [...new Set(days)].sort();
}

/** Days inside a period on which nothing was logged; one that still runs reaches up to today. */
export function periodGapDays(snapshot: CycleSnapshot | undefined): DateKey[] {
  if (!snapshot) return [];
  const { periodDays, periodBlockedRanges = [], prediction } = snapshot;
  const { anchorStart, generatedOn } = prediction;
  const isRunning = estimatedPeriodDays(snapshot, generatedOn).includes(generatedOn);
  const recorded = new Set(periodDays);
  const episodes = [...snapshot.episodes].sort((one, other) => (one.start < other.start ? -1 : 1));
  const gaps = episodes.flatMap(({ start, end }, index) => {
    const next = episodes[index + 1]?.start;
    const logged = periodDays
      .filter(
        (day) =>
          day >= start && (!next || day < next) && (!end || day <= end) && day <= generatedOn,
      )
      .sort();
    const reached = isRunning && start === anchorStart ? [...logged, generatedOn] : logged;
    return reached.flatMap((day, place) => {
      const later = reached[place + 1] ?? day;
      const missing = daysBetween(day, later) - 1;
      const stillRuns = isRunning && later === generatedOn;
      return stillRuns || missing <= MOST_FORGOTTEN ? daysFrom(addDateDays(day, 1), missing) : [];
    });
  });
  return [...new Set(gaps)]
    .filter((day) => !recorded.has(day) && !isPeriodDateBlocked(day, periodBlockedRanges))
    .sort();
}

/** Whether to ask if a new period has started, now that its estimated time has come. */
export function shouldAskPeriodConfirmation(snapshot: CycleSnapshot): boolean {
  const { generatedOn } = snapshot.prediction;
  const outlook = outlookOn(snapshot, generatedOn);
  return (
    outlook !== undefined && outlook.kind !== 'ahead' && !hasAnsweredLately(snapshot, generatedOn)
  );
}
