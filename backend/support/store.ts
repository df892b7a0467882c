import type {
  CreateTicketRequest,
  SupportMessage,
  SupportTicket,
  TicketSummary,
} from 'domain/api/support';
import { supportLimits } from 'domain/support';
import { type Pool, type Queryable, type Transaction, transaction } from '../db/pool';
import { ApiError } from '../http/errors';
import type { Parts } from '../http/longAnswer';
import { limitRate } from '../http/rateLimit';

type SentAlong = Pick<CreateTicketRequest, 'device' | 'viewedHelp'>;

const PREVIEW = 140;
/** More than anybody needs to see again; the export holds all. */
const MOST_LISTED = 100;
const mostMessages = { most: 20, seconds: 3600 };

const summaries = `
  SELECT ticket.id, number, topic, status, updated_at AS "updatedAt",
    (SELECT count(*) FROM support_messages
     WHERE ticket_id = ticket.id AND author = 'team' AND created_at > read_at) AS unread,
    (SELECT left(body, ${PREVIEW}) FROM support_messages
     WHERE ticket_id = ticket.id ORDER BY id DESC LIMIT 1) AS preview
  FROM support_tickets ticket`;

/** What changed last comes first. */
export async function listTickets(db: Queryable, userId: string): Promise<TicketSummary[]> {
  const { rows } = await db.query<TicketSummary>(
    `${summaries} WHERE user_id = $1 ORDER BY updated_at DESC LIMIT ${MOST_LISTED}`,
    [userId],
  );
  return rows;
}

export async function readTicket(
  db: Queryable,
  userId: string,
  id: string,
): Promise<SupportTicket> {
  const { rows } = await db.query<TicketSummary>(
    `${summaries} WHERE user_id = $1 AND ticket.id = $2`,
    [userId, id],
  );
  const [ticket] = rows;
  if (!ticket) throw new ApiError(404, 'TICKET_NOT_FOUND');
  const { rows: messages } = await db.query<SupportMessage>(
    `SELECT id::text, author, body, help_article_id AS "helpArticleId", created_at AS "createdAt"
     FROM support_messages WHERE ticket_id = $1 ORDER BY support_messages.id`,
    [id],
  );
  return { ...ticket, messages };
}

/** All her tickets whole, with what her phone sent along. */
export async function* readTickets(
  db: Queryable,
  userId: string,
): Parts<SupportTicket & SentAlong> {
  const { rows } = await db.query<SentAlong & { id: string }>(
    `SELECT id, device, viewed_help AS "viewedHelp" FROM support_tickets
     WHERE user_id = $1 ORDER BY updated_at DESC`,
    [userId],
  );
  for (const sentAlong of rows)
    yield [{ ...sentAlong, ...(await readTicket(db, userId, sentAlong.id)) }];
}

/** She has seen every answer up to now. */
export const markRead = (db: Queryable, id: string, now: Date) =>
  db.query('UPDATE support_tickets SET read_at = $2 WHERE id = $1', [id, now]);

export async function createTicket(
  pool: Pool,
  userId: string,
  { topic, body, device, viewedHelp }: CreateTicketRequest,
  now: Date,
): Promise<SupportTicket> {
  return transaction(pool, async (tx) => {
    // Two new tickets of one user take turns, or both could be the last one allowed.
    await tx.query('SELECT 1 FROM users WHERE id = $1 FOR NO KEY UPDATE', [userId]);
    // A phone that missed the reply sends the same question again.
    const { rows: same } = await tx.query<{ id: string }>(
      `SELECT ticket.id FROM support_tickets ticket JOIN support_messages ON ticket_id = ticket.id
       WHERE user_id = $1 AND topic = $2 AND status = 'open' AND body = $3`,
      [userId, topic, body],
    );
    if (same[0]) return readTicket(tx, userId, same[0].id);
    const { rows: open } = await tx.query(
      "SELECT 1 FROM support_tickets WHERE user_id = $1 AND status = 'open'",
      [userId],
    );
    if (open.length >= supportLimits.openTickets) throw new ApiError(409, 'SUPPORT_OPEN_LIMIT');
    const { rows } = await tx.query<{ id: string }>(
      `INSERT INTO support_tickets
         (user_id, topic, status, device, viewed_help, updated_at, read_at)
       VALUES ($1, $2, 'open', $3, $4, $5, $5) RETURNING id`,
      [userId, topic, device, viewedHelp, now],
    );
    const id = rows[0]?.id ?? '';
    await addOwnMessage(tx, userId, id, body, now);
    return readTicket(tx, userId, id);
  });
}

/** Her answer opens the conversation again. */
export async function reply(pool: Pool, userId: string, id: string, body: string, now: Date) {
  return transaction(pool, async (tx) => {
    await lockTicket(tx, 'id = $1 AND user_id = $2', [id, userId]);
    const last = (await readTicket(tx, userId, id)).messages.at(-1);
    const isRepeated = last?.author === 'user' && last.body === body;
    if (!isRepeated) await addOwnMessage(tx, userId, id, body, now);
    await setStatus(tx, id, 'open', now);
    await markRead(tx, id, now);
    return readTicket(tx, userId, id);
  });
}

export async function closeTicket(pool: Pool, userId: string, id: string, now: Date) {
  return transaction(pool, async (tx) => {
    await lockTicket(tx, 'id = $1 AND user_id = $2', [id, userId]);
    await setStatus(tx, id, 'closed', now);
    await markRead(tx, id, now);
    return readTicket(tx, userId, id);
  });
}

/** The team's answer. */
export async function answerTicket(
  pool: Pool,
  number: number,
  answer: { body: string; helpArticleId?: string },
  now: Date,
): Promise<void> {
  await transaction(pool, async (tx) => {
    const id = await lockTicket(tx, 'number = $1', [number]);
    await addMessage(tx, id, { author: 'team', ...answer }, now);
    await setStatus(tx, id, 'answered', now);
  });
}

async function lockTicket(tx: Transaction, which: string, values: unknown[]): Promise<string> {
  const { rows } = await tx.query<{ id: string }>(
    `SELECT id FROM support_tickets WHERE ${which} FOR UPDATE`,
    values,
  );
  const [ticket] = rows;
  if (!ticket) throw new ApiError(404, 'TICKET_NOT_FOUND');
  return ticket.id;
}

/** What is refused here takes nothing of what an hour allows: the count is taken back with the rest. */
async function addOwnMessage(tx: Transaction, userId: string, id: string, body: string, now: Date) {
  const { rows } = await tx.query('SELECT 1 FROM support_messages WHERE ticket_id = $1', [id]);
  if (rows.length >= supportLimits.messages) throw new ApiError(409, 'SUPPORT_MESSAGE_LIMIT');
  await limitRate(tx, `support ${userId}`, mostMessages, now);
  await addMessage(tx, id, { author: 'user', body }, now);
}

type NewMessage = Pick<SupportMessage, 'author' | 'body' | 'helpArticleId'>;

const addMessage = (
  tx: Transaction,
  id: string,
  { author, body, helpArticleId }: NewMessage,
  now: Date,
) =>
  tx.query(
    `INSERT INTO support_messages (ticket_id, author, body, help_article_id, created_at)
     VALUES ($1, $2, $3, $4, $5)`,
    [id, author, body, helpArticleId, now],
  );

const setStatus = (tx: Transaction, id: string, status: TicketSummary['status'], now: Date) =>
  tx.query('UPDATE support_tickets SET status = $2, updated_at = $3 WHERE id = $1', [
    id,
    status,
    now,
  ]);
