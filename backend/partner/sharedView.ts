import type { CycleSnapshot } from 'domain/api/cycle';
import type { PartnerSharedView } from 'domain/api/partner';
import { gestationalAge, longestPregnancyDays, pregnancyAnchor } from 'domain/cycle/pregnancy';
import { type DateKey, tehranDateKey } from 'domain/dateKeys';
import { readAccount } from '../account/account';
import { readSnapshot } from '../cycle/store';
import type { Pool } from '../db/pool';
import { unpackJson } from '../http/compression';
import { readSettings } from './settings';

/** The owner's data as far as she shares them, for both sides of the link. */
export async function readSharedView(
  pool: Pool,
  ownerId: string,
  now: Date,
): Promise<PartnerSharedView> {
  const today = tehranDateKey(now);
  const [{ scopes, wellbeing }, { context }, packed] = await Promise.all([
    readSettings(pool, ownerId),
    readAccount(pool, ownerId),
    readSnapshot(pool, ownerId, today),
  ]);
  const shares = (scope: (typeof scopes)[number]) => scopes.includes(scope);
  const { prediction } = unpackJson(packed) as CycleSnapshot;
  const isPregnant = context?.mode === 'pregnancy';
  const pregnancy =
    isPregnant && shares('pregnancy') ? pregnancyPart(pregnancyAnchor(context), today) : undefined;
  return {
    experience:
      (isPregnant && shares('pregnancy')) || (context?.mode === 'ttc' && shares('fertility'))
        ? context.mode
        : 'cycle',
    scopes,
    ...(pregnancy && { pregnancy }),
    ...(shares('cycle') && !isPregnant && { cycle: cyclePart(prediction) }),
    ...(shares('fertility') && !isPregnant && { fertility: fertilityPart(prediction) }),
    ...(shares('wellbeing') && wellbeing && { wellbeing }),
    ...(shares('support') && { support: true }),
  };
}

type Prediction = CycleSnapshot['prediction'];

const cyclePart = ({ cycleDay, periodStart, window }: Prediction): PartnerSharedView['cycle'] => ({
  ...(cycleDay && { day: cycleDay }),
  ...(periodStart && { periodStart }),
  ...(window && { window: { start: window.start, end: window.end } }),
});

const fertilityPart = ({
  fertileWindow,
  ovulationDate,
}: Prediction): PartnerSharedView['fertility'] => ({
  ...(fertileWindow && { window: fertileWindow }),
  ...(ovulationDate && { ovulationDate }),
});

function pregnancyPart(anchor: DateKey | undefined, today: DateKey) {
  const age = gestationalAge(anchor, today);
  if (!age || age.elapsed > longestPregnancyDays) return undefined;
  return { weeks: age.weeks, days: age.days, dueDate: age.dueDate };
}
