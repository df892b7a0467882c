import type { CyclePrediction, CycleSnapshot } from 'domain/api/cycle';
import type { PartnerSharedView } from 'domain/api/partner';
import { daysToPeriod } from 'domain/cycle/nextPeriod';
import { NEW_PERIOD_GAP } from 'domain/cycle/periodStarts';
import {
  gestationalAge,
  isBleedingAfterPregnancy,
  longestPregnancyDays,
  pregnancyAnchor,
} from 'domain/cycle/pregnancy';
import { type DateKey, daysBetween, tehranDateKey } from 'domain/dateKeys';
import { partnerScopeIds } from 'domain/partner';
import { readContexts } from '../account/contexts';
import { readSnapshot } from '../cycle/store';
import type { Pool } from '../db/pool';
import { unpackJson } from '../http/compression';
import { knewOfPregnancy, readSettings } from './settings';

/**
 * The owner's data as far as she shares them, for both sides of the link. A companion compares
 * what he sees from day to day: a pregnancy that she keeps to herself must read like any time
 * without a forecast, in every field, and its beginning and end must change nothing else.
 */
export async function readSharedView(
  pool: Pool,
  ownerId: string,
  now: Date,
): Promise<PartnerSharedView> {
  const today = tehranDateKey(now);
  const [settings, knew, contexts, packed] = await Promise.all([
    readSettings(pool, ownerId, today),
    knewOfPregnancy(pool, ownerId),
    readContexts(pool, ownerId),
    readSnapshot(pool, ownerId, today),
  ]);
  const context = contexts.at(-1);
  const isPregnant = context?.mode === 'pregnancy';
  // That she would share a pregnancy is told together with one: who takes it back shows nothing.
  const scopes = partnerScopeIds.filter(
    (scope) => settings.scopes.includes(scope) && (scope !== 'pregnancy' || isPregnant),
  );
  const shares = (scope: (typeof scopes)[number]) => scopes.includes(scope);
  const snapshot = unpackJson(packed) as CycleSnapshot;
  const { prediction } = snapshot;
  // Whoever was trying goes on trying, as far as he can see.
  const mode = contexts.findLast((earlier) => earlier.mode !== 'pregnancy')?.mode;
  const common = {
    scopes,
    ...(shares('wellbeing') && settings.wellbeing && { wellbeing: settings.wellbeing }),
    ...(shares('support') && { support: true as const }),
  };
  if (shares('pregnancy')) {
    const pregnancy = pregnancyPart(pregnancyAnchor(context), today);
    return { experience: 'pregnancy', ...common, ...(pregnancy && { pregnancy }) };
  }
  return {
    experience: mode === 'ttc' && shares('fertility') ? 'ttc' : 'cycle',
    ...common,
    ...(shares('cycle') && { cycle: cyclePart(lastBleeding(snapshot, knew), prediction, today) }),
    ...(shares('fertility') && { fertility: fertilityPart(prediction) }),
  };
}

/**
 * The first day of the bleeding that she recorded last. Whoever knew of a pregnancy isn't told that
 * the one after it began a cycle; for anybody else it has to count like any period.
 */
function lastBleeding(
  { episodes, periodDays, periodBlockedRanges }: CycleSnapshot,
  knewOfPregnancy: boolean,
): DateKey | undefined {
  const lastPeriod = episodes.at(-1)?.start;
  if (knewOfPregnancy) return lastPeriod;
  const days = periodDays.filter(
    (day) => day > (lastPeriod ?? '') && isBleedingAfterPregnancy(day, periodBlockedRanges),
  );
  const start = days.findLast((day, index) => {
    const previous = days[index - 1];
    return !previous || daysBetween(previous, day) >= NEW_PERIOD_GAP;
  });
  return start ?? lastPeriod;
}

/** After so long she has forgotten to record, or something else has come: no cycle is told of. */
const MOST_CYCLE_DAYS = 60;

/** The day counts from the period recorded last, whatever has come since. */
function cyclePart(
  lastStart: DateKey | undefined,
  forecast: CyclePrediction,
  today: DateKey,
): PartnerSharedView['cycle'] {
  const count = lastStart ? daysBetween(lastStart, today) + 1 : Number.POSITIVE_INFINITY;
  const day = count <= MOST_CYCLE_DAYS && { day: count };
  if (!forecast.periodStart) return { ...day };
  const { periodStart, window } = forecast;
  if (periodStart >= today) return { ...day, periodStart };
  // Nobody expects a day that has gone by, but the rest of the range while she isn't late.
  const isLate = daysToPeriod(forecast, today) !== 0;
  return { ...day, ...(window && !isLate && { window: { start: today, end: window.end } }) };
}

const fertilityPart = ({
  fertileWindow,
  ovulationDate,
}: CyclePrediction): PartnerSharedView['fertility'] => ({
  ...(fertileWindow && { window: fertileWindow }),
  ...(ovulationDate && { ovulationDate }),
});

function pregnancyPart(anchor: DateKey | undefined, today: DateKey) {
  const age = gestationalAge(anchor, today);
  if (!age || age.elapsed > longestPregnancyDays) return undefined;
  return { weeks: age.weeks, days: age.days, dueDate: age.dueDate };
}
