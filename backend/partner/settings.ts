import type { PartnerSnapshot, SavePartnerRequest } from 'domain/api/partner';
import type { Queryable } from '../db/pool';
import { conflict } from '../http/errors';

type SharingSettings = Pick<PartnerSnapshot, 'scopes' | 'wellbeing' | 'revision'>;

const untouched: SharingSettings = { scopes: [], wellbeing: null, revision: 0 };

export async function readSettings(db: Queryable, userId: string): Promise<SharingSettings> {
  const { rows } = await db.query<SharingSettings>(
    'SELECT scopes, wellbeing, revision FROM partner_settings WHERE user_id = $1',
    [userId],
  );
  return rows[0] ?? untouched;
}

/** A phone that missed the reply sends the same choices again. */
export async function saveSettings(
  db: Queryable,
  userId: string,
  { scopes, wellbeing, expectedRevision }: SavePartnerRequest,
): Promise<void> {
  const { rowCount } = await db.query(
    `INSERT INTO partner_settings AS held (user_id, scopes, wellbeing, revision)
     SELECT $1, $2, $3, 1 WHERE $4 = 0
       OR EXISTS (SELECT 1 FROM partner_settings WHERE user_id = $1)
     ON CONFLICT (user_id) DO UPDATE
     SET scopes = excluded.scopes, wellbeing = excluded.wellbeing, revision = held.revision + 1
     WHERE held.revision = $4
       OR (held.scopes = excluded.scopes AND held.wellbeing IS NOT DISTINCT FROM excluded.wellbeing)`,
    [
      userId,
      [...new Set(scopes)],
      scopes.includes('wellbeing') ? wellbeing : null,
      expectedRevision,
    ],
  );
  if (rowCount === 0) throw conflict();
}

/** A next pregnancy is hers to tell: what she chose for the last one does not reveal it. */
export const stopSharingPregnancy = (db: Queryable, userId: string) =>
  db.query(
    `UPDATE partner_settings
     SET scopes = array_remove(scopes, 'pregnancy'), revision = revision + 1
     WHERE user_id = $1 AND 'pregnancy' = ANY(scopes)`,
    [userId],
  );

export const forgetSettings = (db: Queryable, userId: string) =>
  db.query(
    `UPDATE partner_settings SET scopes = '{}', wellbeing = NULL, revision = revision + 1
     WHERE user_id = $1`,
    [userId],
  );
