import type { Queryable } from '../db/pool';
import type { GoogleAccount } from './google';

/**
 * Finds whose phone number it is; the first sign-in makes the account. Whoever has one is only looked
 * up: in a distributed database, all who write to the users wait for each other.
 */
export async function userOfPhone(db: Queryable, phone: string, now: Date): Promise<string> {
  const { rows: known } = await db.query<{ id: string }>('SELECT id FROM users WHERE phone = $1', [
    phone,
  ]);
  if (known[0]) return known[0].id;
  const { rows } = await db.query<{ id: string }>(
    `INSERT INTO users (phone, created_at) VALUES ($1, $2)
     ON CONFLICT (phone) DO UPDATE SET phone = excluded.phone RETURNING id`,
    [phone, now],
  );
  return withRecord(db, rows[0]?.id);
}

export async function userOfGoogle(
  db: Queryable,
  { id, address }: GoogleAccount,
  now: Date,
): Promise<string> {
  const { rows: known } = await db.query<{ id: string }>(
    'SELECT id FROM users WHERE google_id = $1 AND google_address IS NOT DISTINCT FROM $2',
    [id, address],
  );
  if (known[0]) return known[0].id;
  const { rows } = await db.query<{ id: string }>(
    `INSERT INTO users (google_id, google_address, created_at) VALUES ($1, $2, $3)
     ON CONFLICT (google_id) DO UPDATE SET google_address = excluded.google_address RETURNING id`,
    [id, address, now],
  );
  return withRecord(db, rows[0]?.id);
}

async function withRecord(db: Queryable, userId: string | undefined): Promise<string> {
  if (!userId) throw new Error('No account was found or made');
  // Even DO NOTHING would wait for whoever is changing her record, and who may wait for her account.
  await db.query(
    `INSERT INTO onboarding_records (user_id) SELECT $1
     WHERE NOT EXISTS (SELECT 1 FROM onboarding_records WHERE user_id = $1)`,
    [userId],
  );
  return userId;
}
