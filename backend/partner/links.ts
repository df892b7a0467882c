import { randomInt } from 'node:crypto';
import type { PartnerConnection, PartnerInvite, PartnerSnapshot } from 'domain/api/partner';
import { hashOf } from '../auth/tokens';
import { type Pool, type Queryable, type Transaction, transaction } from '../db/pool';
import { ApiError } from '../http/errors';
import { forgetSettings } from './settings';

const INVITE_LIFE = 24 * 3600 * 1000;

const invalidInvite = () => new ApiError(404, 'PARTNER_INVITE_INVALID');
const alreadyConnected = () => new ApiError(409, 'PARTNER_ALREADY_CONNECTED');

type Link = PartnerConnection & { ownerId: string };

export async function readLink(db: Queryable, userId: string): Promise<Link | undefined> {
  const { rows } = await db.query<Link>(
    `SELECT link.id, owner_id AS "ownerId", display_name AS name,
       CASE WHEN owner_id = $1 THEN 'owner' ELSE 'companion' END AS role
     FROM partner_links link
     JOIN users other ON other.id = CASE WHEN owner_id = $1 THEN companion_id ELSE owner_id END
     WHERE owner_id = $1 OR companion_id = $1`,
    [userId],
  );
  return rows[0];
}

export async function readInvite(
  db: Queryable,
  ownerId: string,
  now: Date,
): Promise<PartnerSnapshot['invite']> {
  const { rows } = await db.query<{ expiresAt: string }>(
    `SELECT expires_at AS "expiresAt" FROM partner_invites
     WHERE owner_id = $1 AND expires_at > $2`,
    [ownerId, now],
  );
  return rows[0] ?? null;
}

/** A new code takes the place of the one before. */
export async function createInvite(pool: Pool, ownerId: string, now: Date): Promise<PartnerInvite> {
  const code = String(randomInt(10_000_000_000)).padStart(10, '0');
  await transaction(pool, async (tx) => {
    await lockUsers(tx, [ownerId]);
    if (await readLink(tx, ownerId)) throw alreadyConnected();
    await tx.query(
      `INSERT INTO partner_invites (owner_id, code_hash, expires_at) VALUES ($1, $2, $3)
       ON CONFLICT (owner_id) DO UPDATE
       SET code_hash = excluded.code_hash, expires_at = excluded.expires_at`,
      [ownerId, hashOf(code), new Date(now.getTime() + INVITE_LIFE)],
    );
  });
  return { code };
}

/** Refused once somebody has accepted it: she would think that nobody sees her data. */
export const cancelInvite = (pool: Pool, ownerId: string): Promise<void> =>
  transaction(pool, async (tx) => {
    await lockUsers(tx, [ownerId]);
    if (await readLink(tx, ownerId)) throw alreadyConnected();
    await dropInvite(tx, ownerId);
  });

/** Whose data the code opens; nobody's when it has linked the two already. */
export async function ownerToLink(
  db: Queryable,
  companionId: string,
  code: string,
  now: Date,
): Promise<string | undefined> {
  if (await isLinkedBy(db, companionId, code)) return undefined;
  const ownerId = await inviteOwner(db, companionId, code, now);
  if ((await readLink(db, companionId)) ?? (await readLink(db, ownerId))) throw alreadyConnected();
  return ownerId;
}

export async function acceptInvite(
  pool: Pool,
  companionId: string,
  code: string,
  now: Date,
): Promise<void> {
  await transaction(pool, async (tx) => {
    const ownerId = await ownerToLink(tx, companionId, code, now);
    if (!ownerId) return;
    await lockUsers(tx, [companionId, ownerId]);
    // Somebody else may have been faster until the lock was there.
    if (!(await ownerToLink(tx, companionId, code, now))) return;
    await tx.query(
      'INSERT INTO partner_links (owner_id, companion_id, code_hash) VALUES ($1, $2, $3)',
      [ownerId, companionId, hashOf(code)],
    );
    await dropInvite(tx, ownerId);
    await dropInvite(tx, companionId);
  });
}

/** The other side may have been faster: the link is gone all the same. */
export const disconnect = (pool: Pool, userId: string, id: string): Promise<void> =>
  transaction(pool, (tx) => endLink(tx, userId, id));

/** Whoever deletes her data starts anew alone: nobody goes on seeing what she records then. */
export async function leavePartner(tx: Transaction, userId: string): Promise<void> {
  // Somebody may be accepting her invitation at this very moment.
  await lockUsers(tx, [userId]);
  await endLink(tx, userId);
  await dropInvite(tx, userId);
  await forgetSettings(tx, userId);
}

/** Ends this link, or whichever there is; what she shared over it ends with it. */
async function endLink(tx: Transaction, userId: string, id?: string): Promise<void> {
  const { rows } = await tx.query<{ owner_id: string }>(
    `DELETE FROM partner_links
     WHERE (owner_id = $1 OR companion_id = $1) AND ($2::uuid IS NULL OR id = $2)
     RETURNING owner_id`,
    [userId, id],
  );
  for (const { owner_id } of rows) await forgetSettings(tx, owner_id);
}

const dropInvite = (db: Queryable, ownerId: string) =>
  db.query('DELETE FROM partner_invites WHERE owner_id = $1', [ownerId]);

async function inviteOwner(db: Queryable, companionId: string, code: string, now: Date) {
  const { rows } = await db.query<{ owner_id: string }>(
    `SELECT owner_id FROM partner_invites
     WHERE code_hash = $1 AND expires_at > $2 AND owner_id <> $3`,
    [hashOf(code), now, companionId],
  );
  const [invite] = rows;
  if (!invite) throw invalidInvite();
  return invite.owner_id;
}

async function isLinkedBy(db: Queryable, companionId: string, code: string): Promise<boolean> {
  const { rows } = await db.query(
    'SELECT 1 FROM partner_links WHERE companion_id = $1 AND code_hash = $2',
    [companionId, hashOf(code)],
  );
  return rows.length > 0;
}

/** Always in the same order, so that two people who accept each other never wait for each other. */
const lockUsers = (tx: Transaction, ids: string[]) =>
  tx.query('SELECT 1 FROM users WHERE id = ANY($1) ORDER BY id FOR NO KEY UPDATE', [ids]);
