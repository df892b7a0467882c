import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import type { Queryable } from '../db/pool';
import { type PackedJson, packJson } from '../http/compression';
import { type Background, unknownBackground } from './background';
import { emptyJournal, type Journal } from './journal';
import { cycleSnapshot } from './snapshot';

export type Cycle = { revision: number; journal: Journal; background: Background };
type StoredCycle = Cycle & { version: number };

const newCycle: StoredCycle = {
  version: 0,
  revision: 0,
  journal: emptyJournal,
  background: unknownBackground,
};

/** Today's snapshot. It is made once a day and after every change, else only read. */
export async function readSnapshot(
  db: Queryable,
  userId: string,
  today: DateKey,
): Promise<PackedJson> {
  const { rows } = await db.query<{ snapshot: PackedJson }>({
    name: 'read-cycle-snapshot',
    text: 'SELECT snapshot FROM cycle_journals WHERE user_id = $1 AND snapshot_day = $2',
    values: [userId, today],
  });
  return rows[0]?.snapshot ?? changeCycle(db, userId, today, (cycle) => cycle);
}

/** Whatever was made today is made anew: by now, other rules may tell what it says. */
export const forgetSnapshots = (db: Queryable, today: DateKey) =>
  db.query('UPDATE cycle_journals SET snapshot_day = NULL WHERE snapshot_day >= $1', [today]);

/**
 * Stores what the change makes of the cycle and answers its snapshot. Nothing is locked
 * meanwhile: when another change was faster, this one is worked out again on the new state.
 */
export async function changeCycle(
  db: Queryable,
  userId: string,
  today: DateKey,
  change: (cycle: Cycle) => Cycle,
): Promise<PackedJson> {
  for (;;) {
    const { version, ...stored } = await readCycle(db, userId);
    const { revision, journal, background } = change(stored);
    const snapshot = cycleSnapshot(journal, background, revision, today);
    const packed = packJson(snapshot);
    const { rowCount } = await db.query({
      name: 'write-cycle',
      text: `INSERT INTO cycle_journals AS stored
               (user_id, version, revision, journal, background, snapshot_day, snapshot)
             VALUES ($1, $2 + 1, $3, $4, $5, $6, $7)
             ON CONFLICT (user_id) DO UPDATE SET
               version = excluded.version, revision = excluded.revision,
               journal = excluded.journal, background = excluded.background,
               snapshot_day = excluded.snapshot_day, snapshot = excluded.snapshot
             WHERE stored.version = $2`,
      values: [
        userId,
        version,
        revision,
        JSON.stringify({ ...journal, firstEstimate: firstEstimate(journal, snapshot) }),
        JSON.stringify(background),
        today,
        packed,
      ],
    });
    if (rowCount) return packed;
  }
}

async function readCycle(db: Queryable, userId: string): Promise<StoredCycle> {
  const { rows } = await db.query<StoredCycle>({
    name: 'read-cycle',
    text: 'SELECT version, revision, journal, background FROM cycle_journals WHERE user_id = $1',
    values: [userId],
  });
  return rows[0] ?? newCycle;
}

function firstEstimate(
  journal: Journal,
  { prediction: { anchorStart }, initialPrediction: { periodStart } }: CycleSnapshot,
): Journal['firstEstimate'] {
  return anchorStart && periodStart ? { anchor: anchorStart, periodStart } : journal.firstEstimate;
}
