import type { Queryable } from '../db/pool';
import { hashOf, newToken } from './tokens';

/** A person who signs in over and over is remembered on so many devices. */
const MOST_DEVICES = 20;

/** Makes the key by which a phone or browser is known again when she next signs in there. */
export async function rememberDevice(db: Queryable, userId: string): Promise<string> {
  const deviceKey = newToken();
  await db.query('INSERT INTO known_devices (user_id, key_hash) VALUES ($1, $2)', [
    userId,
    hashOf(deviceKey),
  ]);
  await db.query(
    `DELETE FROM known_devices WHERE id IN (
       SELECT id FROM known_devices WHERE user_id = $1 ORDER BY id DESC OFFSET $2
     )`,
    [userId, MOST_DEVICES],
  );
  return deviceKey;
}

export async function hasSignedInOn(
  db: Queryable,
  phone: string,
  deviceKey: string,
): Promise<boolean> {
  const { rowCount } = await db.query(
    `SELECT FROM known_devices JOIN users ON users.id = user_id
     WHERE phone = $1 AND key_hash = $2`,
    [phone, hashOf(deviceKey)],
  );
  return rowCount === 1;
}
