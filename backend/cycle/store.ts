import type { AccountAnswers } from 'domain/api/accountAnswers';
import type { CycleSnapshot } from 'domain/api/cycle';
import type { DateKey } from 'domain/dateKeys';
import { pregnancyNegative, pregnancyPositive } from 'domain/labels';
import { type ContextRow, contextColumns, contextOf } from '../account/contexts';
import type { Queryable } from '../db/pool';
import { type PackedJson, packJson } from '../http/compression';
import { unauthenticated } from '../http/errors';
import { type Background, backgroundOf } from './background';
import { emptyJournal, type Journal, rememberEstimate } from './journal';
import { rulesName } from './rules';
import { cycleSnapshot } from './snapshot';

/** Whoever was pregnant longer ago has told by now, or never will. */
const TEST_DAYS = 300;

/**
 * Whether one of the labels was logged for a day. Read as text, since PostgreSQL refuses to look into
 * JSON that holds a stray character anywhere.
 */
const isLogged = (...labels: string[]) =>
  String.raw`entry::text ~ '"symptoms":\[(?:"(?:[^"\\]|\\.)*",)*"(?:${labels.join('|')})"'`;

/** The day of the newest pregnancy test in the diary, if it was positive. An index holds the days with a test. */
const positiveTest = `(
  SELECT date FROM (
    SELECT date, ${isLogged(pregnancyPositive)} AS is_positive FROM daily_entries
    WHERE user_id = $1 AND date > $2::date - ${TEST_DAYS}
      AND ${isLogged(pregnancyPositive, pregnancyNegative)}
    ORDER BY date DESC LIMIT 1
  ) newest WHERE is_positive
)`;

export type Cycle = { revision: number; journal: Journal; background: Background };
type StoredCycle = Cycle & { version: number };

/**
 * Today's snapshot by the rules of this release. It is made once a day and after every change, else
 * only read.
 */
export async function readSnapshot(
  db: Queryable,
  userId: string,
  today: DateKey,
): Promise<PackedJson> {
  const { rows } = await db.query<{ snapshot: PackedJson }>({
    name: 'read-cycle-snapshot',
    text: `SELECT snapshot FROM cycle_journals
           WHERE user_id = $1 AND snapshot_day = $2 AND snapshot_rules = $3
             AND snapshot_test IS NOT DISTINCT FROM ${positiveTest}`,
    values: [userId, today, rulesName],
  });
  return rows[0]?.snapshot ?? changeCycle(db, userId, today, (cycle) => cycle);
}

/**
 * Stores what the change makes of the cycle and answers its snapshot. Nothing is locked
 * meanwhile: when another change was faster, this one is worked out again on the new state.
 */
export async function changeCycle(
  db: Queryable,
  userId: string,
  today: DateKey,
  change: (cycle: Cycle) => Pick<Cycle, 'revision' | 'journal'>,
): Promise<PackedJson> {
  for (;;) {
    const { version, ...stored } = await readCycle(db, userId, today);
    const { revision, journal } = change(stored);
    const snapshot = cycleSnapshot(journal, stored.background, revision, today);
    const packed = packJson(snapshot);
    const { rowCount } = await db.query({
      name: 'write-cycle',
      text: `INSERT INTO cycle_journals AS stored
               (user_id, version, revision, journal, snapshot_day, snapshot, snapshot_rules,
                snapshot_test)
             VALUES ($1, $2 + 1, $3, $4, $5, $6, $7, $8)
             ON CONFLICT (user_id) DO UPDATE SET
               version = excluded.version, revision = excluded.revision,
               journal = excluded.journal,
               snapshot_day = excluded.snapshot_day, snapshot = excluded.snapshot,
               snapshot_rules = excluded.snapshot_rules, snapshot_test = excluded.snapshot_test
             WHERE stored.version = $2`,
      values: [
        userId,
        version,
        revision,
        JSON.stringify(withEstimate(journal, snapshot)),
        today,
        packed,
        rulesName,
        stored.background.positiveTest,
      ],
    });
    if (rowCount) return packed;
  }
}

type CycleRow = {
  version: number | null;
  revision: number | null;
  journal: Journal | null;
  answers: AccountAnswers;
  contexts: ContextRow[] | null;
  positiveTest: DateKey | null;
};

/** One statement, so that the journal and what the account says are of the same moment. */
async function readCycle(db: Queryable, userId: string, today: DateKey): Promise<StoredCycle> {
  const { rows } = await db.query<CycleRow>({
    name: 'read-cycle',
    text: `SELECT cycle.version, cycle.revision, cycle.journal, account.answers,
             (SELECT json_agg(context ORDER BY context."contextRevision")
              FROM (SELECT ${contextColumns} FROM account_contexts WHERE user_id = $1) context
             ) AS contexts,
             ${positiveTest} AS "positiveTest"
           FROM onboarding_records account LEFT JOIN cycle_journals cycle USING (user_id)
           WHERE user_id = $1`,
    values: [userId, today],
  });
  const [row] = rows;
  if (!row) throw unauthenticated();
  return {
    version: row.version ?? 0,
    revision: row.revision ?? 0,
    journal: row.journal ?? emptyJournal,
    background: backgroundOf(row.answers, (row.contexts ?? []).map(contextOf), row.positiveTest),
  };
}

function withEstimate(
  journal: Journal,
  { prediction: { anchorStart }, initialPrediction: { periodStart } }: CycleSnapshot,
): Journal {
  return anchorStart && periodStart
    ? rememberEstimate(journal, { anchor: anchorStart, periodStart })
    : journal;
}
