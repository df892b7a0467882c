import type { Account, AccountIdentity, AccountProfile, AccountSettings } from 'domain/api/account';
import type { AccountAnswers } from 'domain/api/accountAnswers';
import { type Pool, type Queryable, transaction } from '../db/pool';
import { conflict, unauthenticated } from '../http/errors';
import { leavePartner } from '../partner/links';
import { type ContextRow, contextColumns, contextOf } from './contexts';

type AccountRow = Partial<ContextRow> & {
  phone: string | null;
  googleId: string | null;
  googleAddress: string | null;
  displayName: string;
  profileRevision: number;
  theme: AccountSettings['theme'] | null;
  settingsRevision: number;
  isComplete: boolean;
  answers: AccountAnswers;
};

export async function readAccount(db: Queryable, userId: string): Promise<Account> {
  const { rows } = await db.query<AccountRow>({
    name: 'read-account',
    text: `SELECT phone, google_id AS "googleId", google_address AS "googleAddress",
             display_name AS "displayName", profile_revision AS "profileRevision",
             theme, settings_revision AS "settingsRevision",
             completed_at IS NOT NULL AS "isComplete", answers, context.*
           FROM users JOIN onboarding_records AS record ON record.user_id = users.id
           LEFT JOIN LATERAL (
             SELECT ${contextColumns} FROM account_contexts
             WHERE user_id = $1 ORDER BY revision DESC LIMIT 1
           ) AS context ON true
           WHERE users.id = $1`,
    values: [userId],
  });
  const [row] = rows;
  if (!row) throw unauthenticated();
  return {
    phase: row.isComplete ? 'authenticated' : 'needsOnboarding',
    usage: row.answers.selfUse === 'partner' ? 'partner' : 'self',
    profile: { userId, displayName: row.displayName, revision: row.profileRevision },
    identities: identitiesOf(row),
    ...(hasContext(row) && { context: contextOf(row) }),
    settings: { revision: row.settingsRevision, ...(row.theme && { theme: row.theme }) },
  };
}

const hasContext = (row: AccountRow): row is AccountRow & ContextRow => Boolean(row.contextId);

function identitiesOf({ phone, googleId, googleAddress }: AccountRow): AccountIdentity[] {
  const identities: AccountIdentity[] = [];
  if (phone) identities.push({ provider: 'phone', contact: phone });
  if (googleId) identities.push({ provider: 'google', contact: googleAddress ?? undefined });
  return identities;
}

/**
 * Deletes the account of a phone number, or of a Google address, with all that it holds. Anybody
 * could ask for that in her name: with the ticket in which it was asked, only its author's goes.
 */
export const deleteAccount = (pool: Pool, identity: string, ticket?: number): Promise<boolean> =>
  transaction(pool, async (tx) => {
    const { rows } = await tx.query<{ id: string }>(
      `SELECT id FROM users WHERE (phone = $1 OR lower(google_address) = lower($1))
         AND ($2::integer IS NULL OR id = (SELECT user_id FROM support_tickets WHERE number = $2))`,
      [identity, ticket],
    );
    for (const { id } of rows) {
      // The link would go by itself, and leave what the other one shared for the next companion.
      await leavePartner(tx, id);
      await tx.query('DELETE FROM users WHERE id = $1', [id]);
    }
    return rows.length > 0;
  });

/** A phone that missed the reply sends the same name again. */
export async function saveProfile(
  db: Queryable,
  userId: string,
  expectedRevision: number,
  displayName: string,
): Promise<AccountProfile> {
  const { rows } = await db.query<{ revision: number }>(
    `UPDATE users SET display_name = $3, profile_revision = profile_revision + 1
     WHERE id = $1 AND (profile_revision = $2 OR display_name = $3)
     RETURNING profile_revision AS revision`,
    [userId, expectedRevision, displayName],
  );
  if (!rows[0]) throw conflict();
  return { userId, displayName, revision: rows[0].revision };
}

/** Here, too, the same choice may come again. */
export async function saveSettings(
  db: Queryable,
  userId: string,
  expectedRevision: number,
  theme: AccountSettings['theme'],
): Promise<AccountSettings> {
  const { rows } = await db.query<{ revision: number }>(
    `UPDATE users SET theme = $3, settings_revision = settings_revision + 1
     WHERE id = $1 AND (settings_revision = $2 OR theme = $3)
     RETURNING settings_revision AS revision`,
    [userId, expectedRevision, theme],
  );
  if (!rows[0]) throw conflict();
  return { revision: rows[0].revision, theme };
}
