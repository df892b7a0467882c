import type { PartnerSnapshot, SavePartnerRequest } from 'domain/api/partner';
import type { DateKey } from 'domain/dateKeys';
import type { Queryable } from '../db/pool';
import { conflict } from '../http/errors';

export type SharingSettings = Pick<PartnerSnapshot, 'scopes' | 'wellbeing' | 'revision'>;

const untouched: SharingSettings = { scopes: [], wellbeing: null, revision: 0 };

/** A mood speaks for the day on which she chose it. */
export async function readSettings(
  db: Queryable,
  userId: string,
  today: DateKey,
): Promise<SharingSettings> {
  const { rows } = await db.query<SharingSettings>(
    `SELECT scopes, CASE WHEN wellbeing_day = $2 THEN wellbeing END AS wellbeing, revision
     FROM partner_settings WHERE user_id = $1`,
    [userId, today],
  );
  return rows[0] ?? untouched;
}

/**
 * A phone that missed the reply sends the same choices again. What she shares of the pregnancy that she
 * has now, if any, her companion knows from then on.
 */
export async function saveSettings(
  db: Queryable,
  userId: string,
  { scopes, wellbeing, expectedRevision }: SavePartnerRequest,
  { today, pregnancy }: { today: DateKey; pregnancy: string | undefined },
): Promise<void> {
  const { rowCount } = await db.query(
    `INSERT INTO partner_settings AS held (user_id, scopes, wellbeing, wellbeing_day, revision, told_pregnancies)
     SELECT id, $2, $3, $5, 1, $6 FROM users WHERE id = $1
       AND ($4 = 0 OR EXISTS (SELECT 1 FROM partner_settings WHERE user_id = $1))
     ON CONFLICT (user_id) DO UPDATE
     SET scopes = excluded.scopes, wellbeing = excluded.wellbeing,
       wellbeing_day = excluded.wellbeing_day, revision = held.revision + 1,
       told_pregnancies = ARRAY(
         SELECT DISTINCT unnest(held.told_pregnancies || excluded.told_pregnancies)
       )
     WHERE held.revision = $4
       OR (held.scopes = excluded.scopes AND held.wellbeing IS NOT DISTINCT FROM excluded.wellbeing)`,
    [
      userId,
      [...new Set(scopes)],
      scopes.includes('wellbeing') ? wellbeing : null,
      expectedRevision,
      today,
      pregnancy && scopes.includes('pregnancy') ? [pregnancy] : [],
    ],
  );
  if (rowCount === 0) throw conflict();
}

/** Each pregnancy is hers to tell: what she chose before it does not reveal it. */
export const beginPregnancy = (db: Queryable, userId: string) =>
  db.query(
    `UPDATE partner_settings
     SET scopes = array_remove(scopes, 'pregnancy'), revision = revision + 1
     WHERE user_id = $1 AND 'pregnancy' = ANY(scopes)`,
    [userId],
  );

/**
 * The mood that she shared before the end of a pregnancy does not speak for her after it. The release
 * before still asks for knew_of_pregnancy.
 */
export const endPregnancy = (db: Queryable, userId: string) =>
  db.query(
    `UPDATE partner_settings
     SET knew_of_pregnancy = 'pregnancy' = ANY(scopes),
       scopes = array_remove(scopes, 'pregnancy'),
       wellbeing = CASE WHEN 'pregnancy' = ANY(scopes) THEN NULL ELSE wellbeing END,
       revision = revision + ('pregnancy' = ANY(scopes))::integer
     WHERE user_id = $1`,
    [userId],
  );

/** Those that her companion was told of. */
export async function readToldPregnancies(db: Queryable, userId: string): Promise<string[]> {
  const { rows } = await db.query<{ told: string[] }>(
    'SELECT told_pregnancies AS told FROM partner_settings WHERE user_id = $1',
    [userId],
  );
  return rows[0]?.told ?? [];
}

/** What she chose for one companion tells the next one nothing. */
export const forgetSettings = (db: Queryable, userId: string) =>
  db.query(
    `UPDATE partner_settings SET scopes = '{}', wellbeing = NULL, told_pregnancies = '{}',
       knew_of_pregnancy = false, revision = revision + 1
     WHERE user_id = $1`,
    [userId],
  );
