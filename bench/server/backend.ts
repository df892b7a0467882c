/*
 * Starts a server on a test database, fills it, and only then tells the parent process its address
 * and accounts. Users and sessions are made directly, but their records are saved over HTTP,
 * through the routes that are measured later. The process then serves until the parent
 * disconnects.
 */
import { createCipher } from 'backend/assistant/cipher';
import { createSessions } from 'backend/auth/sessions';
import { systemClock } from 'backend/clock';
import { testDatabase } from 'backend/db/testDatabase';
import { createServer } from 'backend/server';
import { readSettings } from 'backend/settings';
import { addDateDays, tehranDateKey } from 'domain/dateKeys';
import type { Account } from './accounts';

/**
 * The back end in a process of its own, with accounts that have a few years of records and two
 * routes to compare with: one reads one row, the other writes one.
 */
const { pool, close } = await testDatabase();
const settings = readSettings({});
const server = createServer({
  pool,
  clock: systemClock,
  cipher: createCipher(settings),
  settings,
  sendCode: undefined,
});
// A named statement is prepared once for each connection, so later calls skip the parsing.
server.get<{ Params: { id: string } }>('/one-row/:id', async ({ params }) => {
  const { rows } = await pool.query({
    name: 'read-one-row',
    text: 'SELECT phone FROM users WHERE id = $1',
    values: [params.id],
  });
  return rows[0];
});
server.put<{ Params: { id: string } }>('/one-row/:id', async ({ params }) => {
  const { rows } = await pool.query({
    name: 'write-one-row',
    text: `UPDATE users SET profile_revision = profile_revision + 1 WHERE id = $1
           RETURNING profile_revision`,
    values: [params.id],
  });
  return rows[0];
});
/**
 * Port 0 lets the system pick a free one, so the address has to come from here.
 */
const address = await server.listen({ port: 0 });
const sessions = createSessions(pool, systemClock);
const today = tehranDateKey();

async function newAccount(phone: string, years: number): Promise<Account> {
  // One statement makes both rows, so there is no user without an onboarding record.
  const { rows } = await pool.query(
    `WITH made AS (INSERT INTO users (phone, created_at) VALUES ($1, now()) RETURNING id)
     INSERT INTO onboarding_records (user_id) SELECT id FROM made RETURNING user_id AS id`,
    [phone],
  );
  const { id } = rows[0];
  const { accessToken: token } = await sessions.begin(pool, id);
  const save = async (path: string, body: object) => {
    const reply = await fetch(address + path, {
      method: 'PUT',
      headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
      body: JSON.stringify({ dataClass: 'real', ...body }),
    });
    // An error here reaches the top-level await and ends the process before its message, which the
    // parent notices.
    if (!reply.ok) throw new Error(`${path}: ${await reply.text()}`);
  };

  // One year gives 13 starts, from 346 days ago to 10 days ago, turned round so that the oldest
  // comes first.
  const starts = Array.from({ length: 13 * years }, (_, cycle) =>
    addDateDays(today, -10 - 28 * cycle),
  ).reverse();
  const days = starts.flatMap((start) => [0, 1, 2, 3, 4].map((day) => addDateDays(start, day)));
  // The only journal save before the measuring; savePeriod goes on from expected revision 1.
  await save('/v1/me/cycle/journal', { expectedRevision: 0, starts, days });
  for (let year = 0; year < years; year += 1) {
    // Entries end yesterday. Today stays free for saveDay, whose first save names revision 0.
    const entries = Array.from({ length: 365 }, (_, day) => ({
      date: addDateDays(today, -1 - day - 365 * year),
      symptoms: ['خستگی', 'کمردرد'],
      note: '',
      waterGlasses: 6,
      medications: ['آهن'],
      revision: 0,
    }));
    await save('/v1/me/daily', { entries });
  }
  return { id, token, today, starts, days };
}

async function newAccounts(count: number, years: number): Promise<Account[]> {
  const accounts: Account[] = [];
  // The years are part of the number, so the two groups, filled at the same time, don't collide.
  for (let made = 0; made < count; made += 1)
    accounts.push(await newAccount(`+98${years}${made}`, years));
  return accounts;
}

const [young, old] = await Promise.all([newAccounts(200, 1), newAccounts(200, 5)]);
// As PostgreSQL does by itself after a while.
await pool.query('VACUUM ANALYZE');
process.send?.({ address, young, old });
// The server closes first, as its routes still use the database.
process.once('disconnect', async () => {
  await server.close();
  await close();
});
