import { codeAnswer, googleAnswer } from 'domain/api/auth';
import { isUniqueViolation, type Queryable, transaction } from '../db/pool';
import { ApiError } from '../http/errors';
import type { Resource } from '../http/resource';
import { orMissed } from './missedReply';
import type { AuthServices } from './routes';

/** A second way to sign in, added once and never changed. */
export const identityRoutes: Resource<AuthServices> = async (server, services) => {
  const { pool, codes, google } = services;

  server.post('/v1/me/identities/phone', { schema: { body: codeAnswer } }, (request) => {
    const { body, userId } = request;
    const own = [userId, body.phone];
    const linked = codes.answer(body, (tx) =>
      link(tx, 'PHONE_ALREADY_IN_USE', {
        text: 'UPDATE users SET phone = $2 WHERE id = $1 AND phone IS NULL',
        values: own,
      }),
    );
    return orMissed(linked, async () => {
      const { rowCount } = await pool.query('SELECT FROM users WHERE id = $1 AND phone = $2', own);
      return rowCount === 0 ? undefined : {};
    });
  });

  server.post('/v1/me/identities/google', { schema: { body: googleAnswer } }, async (request) => {
    const { idToken } = request.body;
    const account = await google.verify(idToken);
    return transaction(pool, async (tx) => {
      await google.spend(tx, idToken, account);
      return link(tx, 'GOOGLE_ACCOUNT_ALREADY_IN_USE', {
        text: 'UPDATE users SET google_id = $2, google_address = $3 WHERE id = $1 AND google_id IS NULL',
        values: [request.userId, account.id, account.address],
      });
    });
  });
};

async function link(
  db: Queryable,
  codeWhenTaken: string,
  statement: { text: string; values: unknown[] },
): Promise<object> {
  try {
    const { rowCount } = await db.query(statement);
    if (rowCount === 0) throw new ApiError(409, 'IDENTITY_ALREADY_LINKED');
    return {};
  } catch (error) {
    throw isUniqueViolation(error) ? new ApiError(409, codeWhenTaken) : error;
  }
}
