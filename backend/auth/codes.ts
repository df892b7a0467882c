import { randomInt, randomUUID, timingSafeEqual } from 'node:crypto';
import type { CodeAnswer, CodeChallenge, CodeRequest } from 'domain/api/auth';
import type { Clock } from '../clock';
import { dropPast } from '../db/dropPast';
import { type Pool, type Queryable, type Transaction, transaction } from '../db/pool';
import { owe, repay, termsWithRoom } from '../http/debts';
import { ApiError } from '../http/errors';
import { senderOf } from '../http/senders';
import type { SendCode } from '../sms/sender';
import { deviceSending, termsFor } from './codeTerms';
import { hasSignedInOn } from './devices';
import { hashOf } from './tokens';

const CODE_LIFE = 180_000;
const TRIES_PER_CODE = 5;

const wrongCode = () => new ApiError(401, 'OTP_INVALID_OR_EXPIRED');

type Sent = {
  sender: string;
  tries: number;
  id: string;
  code_hash: Buffer;
  earlier_id: string | null;
  earlier_hash: Buffer | null;
};

/** Messages may come late or in another order: the code before the last one is as good. */
const isRight = (code: string, sent: Sent) =>
  timingSafeEqual(sent.code_hash, hashOf(sent.id + code)) ||
  (sent.earlier_hash !== null &&
    timingSafeEqual(sent.earlier_hash, hashOf(sent.earlier_id + code)));

type CodeOptions = {
  pool: Pool;
  clock: Clock;
  resendSeconds: number;
  sendCode: SendCode | undefined;
};

export type Codes = ReturnType<typeof createCodes>;

/** Numbers and addresses of people who may never come back are kept no longer than they serve. */
export async function forgetPastCodes(db: Queryable, moment: Date): Promise<void> {
  await dropPast(db, 'login_codes', 'expires_at', moment);
  await dropPast(db, 'turns', 'ends_at', moment);
  await dropPast(db, 'code_debts', 'paid_at', moment);
}

/** Codes by text message, which prove that a phone number is hers. */
export function createCodes({ pool, clock, resendSeconds, sendCode }: CodeOptions) {
  async function request(
    { phone, deviceKey }: CodeRequest,
    address: string,
  ): Promise<CodeChallenge> {
    if (!sendCode) throw new ApiError(503, 'OTP_UNAVAILABLE');
    const moment = clock.now();
    const isKnown = deviceKey !== undefined && (await hasSignedInOn(pool, phone, deviceKey));
    const sender = isKnown ? deviceSending(deviceKey) : (senderOf(address) ?? '');
    const id = randomUUID();
    const code = String(randomInt(10_000)).padStart(4, '0');
    const resendAt = new Date(moment.getTime() + resendSeconds * 1000);
    const expiresAt = new Date(moment.getTime() + CODE_LIFE);
    const debts = await termsWithRoom(pool, termsFor(phone, sender).choice, moment);
    await transaction(pool, async (tx) => {
      const { rowCount } = await tx.query(
        `INSERT INTO login_codes AS held (phone, sender, id, code_hash, resend_at, expires_at)
         VALUES ($1, $2, $3, $4, $5, $6)
         ON CONFLICT (phone, sender) DO UPDATE SET
           (earlier_id, earlier_hash) = (SELECT held.id, held.code_hash WHERE held.expires_at > $7),
           id = excluded.id, code_hash = excluded.code_hash, tries = 0,
           owed = held.owed + 1, resend_at = excluded.resend_at, expires_at = excluded.expires_at
         WHERE held.resend_at <= $7`,
        [phone, sender, id, hashOf(id + code), resendAt, expiresAt, moment],
      );
      if (rowCount === 0) throw await tooSoon(tx, phone, sender);
      // Last, since a whole network may be waiting for the same row.
      await owe(tx, debts, moment);
    });
    try {
      await sendCode(phone, code);
    } catch (error) {
      console.error('A text message could not be sent:', (error as Error).message);
      await pool.query(
        'UPDATE login_codes SET resend_at = $3, owed = owed - 1 WHERE phone = $1 AND id = $2',
        [phone, id, moment],
      );
      const undone = debts.map((debt) => ({ ...debt, count: 1 }));
      await repay(pool, undone, moment);
      throw new ApiError(502, 'OTP_DELIVERY_FAILED');
    }
    return {
      challengeId: id,
      sentAt: clock.now().toISOString(),
      resendAt: resendAt.toISOString(),
      expiresAt: expiresAt.toISOString(),
    };
  }

  async function tooSoon(tx: Transaction, phone: string, sender: string): Promise<ApiError> {
    const { rows } = await tx.query<{ resend_at: Date }>(
      'SELECT resend_at FROM login_codes WHERE phone = $1 AND sender = $2',
      [phone, sender],
    );
    return new ApiError(429, 'OTP_RESEND_TOO_SOON', rows[0]?.resend_at);
  }

  /** One more answer to a code; when it has to wait for room, nothing of it is kept. */
  async function countTry(
    tx: Transaction,
    phone: string,
    challengeId: string,
    moment: Date,
  ): Promise<Sent> {
    const { rows } = await tx.query<Sent>(
      `UPDATE login_codes SET tries = tries + 1, owed = owed + least(tries, 1)
       WHERE phone = $1 AND $2 IN (id, earlier_id) AND tries < $3 AND expires_at > $4
       RETURNING sender, tries, id, code_hash, earlier_id, earlier_hash`,
      [phone, challengeId, TRIES_PER_CODE, moment],
    );
    const [sent] = rows;
    if (!sent) throw wrongCode();
    // Its message has paid for the first answer: that is heard whatever others have done meanwhile.
    // The others are owed where the code was asked for, wherever they come from.
    if (sent.tries > 1) {
      const { choice } = termsFor(phone, sent.sender, true);
      await owe(tx, await termsWithRoom(tx, choice, moment), moment);
    }
    return sent;
  }

  /** Spends a right code together with the work that it allows. */
  async function answer<Result>(
    { phone, challengeId, code }: CodeAnswer,
    work: (tx: Transaction) => Promise<Result>,
  ): Promise<Result> {
    const moment = clock.now();
    // The try is counted before anything is compared, so that many at once gain nothing.
    const sent = await transaction(pool, (tx) => countTry(tx, phone, challengeId, moment));
    if (!isRight(code, sent)) throw wrongCode();
    const { result, owed } = await transaction(pool, async (tx) => {
      const { rows: spent } = await tx.query<{ owed: number }>(
        'DELETE FROM login_codes WHERE phone = $1 AND $2 IN (id, earlier_id) RETURNING owed',
        [phone, challengeId],
      );
      if (!spent[0]) throw wrongCode();
      return { result: await work(tx), owed: spent[0].owed };
    });
    const { repaid } = termsFor(phone, sent.sender);
    const paid = repaid.map((debt) => ({ ...debt, count: owed + debt.bonus }));
    // Her code is spent and she is in, even when a crowd on her network keeps this waiting too long.
    await repay(pool, paid, moment).catch(({ message }) =>
      console.error('A right code was not counted:', message),
    );
    return result;
  }

  return { request, answer };
}
