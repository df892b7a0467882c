import { randomInt, randomUUID, timingSafeEqual } from 'node:crypto';
import type { CodeAnswer, CodeChallenge } from 'domain/api/auth';
import type { Clock } from '../clock';
import { type Pool, type Queryable, type Transaction, transaction } from '../db/pool';
import { ApiError } from '../http/errors';
import { senderOf } from '../http/senders';
import { checkTurns, forgetTurns, returnTurns, takeTurn } from '../http/turns';
import type { SendCode } from '../sms/sender';
import { hashOf } from './tokens';

const CODE_LIFE = 180_000;
const TRIES_PER_CODE = 5;

const HOUR = 3600;
const codesPerPhone = { most: 10, seconds: HOUR };
/** Codes that nobody has answered yet: whole mobile networks share a few addresses. */
const codesPerSender = { most: 60, seconds: HOUR };
/** Tries without a success, over all codes of a number: four digits are soon guessed otherwise. */
const triesPerPhone = { most: 20, seconds: 24 * HOUR };
/** Whoever guesses at one number after another would sooner or later be right about one. */
const missesPerSender = { most: 20, seconds: HOUR };

const triesKey = (phone: string) => `tries ${phone}`;

const wrongCode = () => new ApiError(401, 'OTP_INVALID_OR_EXPIRED');

type CodeOptions = {
  pool: Pool;
  clock: Clock;
  resendSeconds: number;
  sendCode: SendCode | undefined;
};

export type Codes = ReturnType<typeof createCodes>;

/** Numbers and addresses of people who may never come back are kept no longer than they serve. */
export async function forgetPastCodes(db: Queryable, moment: Date): Promise<void> {
  await db.query('DELETE FROM login_codes WHERE expires_at <= $1', [moment]);
  await db.query('DELETE FROM turns WHERE ends_at <= $1', [moment]);
}

/** Codes by text message, which prove that a phone number is hers. */
export function createCodes({ pool, clock, resendSeconds, sendCode }: CodeOptions) {
  async function request(phone: string, address: string): Promise<CodeChallenge> {
    if (!sendCode) throw new ApiError(503, 'OTP_UNAVAILABLE');
    const moment = clock.now();
    const sender = senderOf(address);
    const id = randomUUID();
    const code = String(randomInt(10_000)).padStart(4, '0');
    const resendAt = new Date(moment.getTime() + resendSeconds * 1000);
    const expiresAt = new Date(moment.getTime() + CODE_LIFE);
    await forgetPastCodes(pool, moment);
    // A code that may not be answered would only have her try in vain, without an end in sight.
    await checkTurns(pool, triesKey(phone), triesPerPhone, moment);
    await transaction(pool, async (tx) => {
      if (sender) await takeTurn(tx, `sender ${sender}`, codesPerSender, moment);
      const { rowCount } = await tx.query(
        `INSERT INTO login_codes AS held (phone, id, code_hash, resend_at, expires_at)
         VALUES ($1, $2, $3, $4, $5)
         ON CONFLICT (phone) DO UPDATE SET id = excluded.id, code_hash = excluded.code_hash,
           tries = 0, resend_at = excluded.resend_at, expires_at = excluded.expires_at
         WHERE held.resend_at <= $6`,
        [phone, id, hashOf(id + code), resendAt, expiresAt, moment],
      );
      if (rowCount === 0) throw await tooSoon(tx, phone);
      await takeTurn(tx, `codes ${phone}`, codesPerPhone, moment);
    });
    try {
      await sendCode(phone, code);
    } catch (error) {
      console.error('A text message could not be sent:', (error as Error).message);
      await pool.query('DELETE FROM login_codes WHERE phone = $1 AND id = $2', [phone, id]);
      throw new ApiError(502, 'OTP_DELIVERY_FAILED');
    }
    return {
      challengeId: id,
      sentAt: clock.now().toISOString(),
      resendAt: resendAt.toISOString(),
      expiresAt: expiresAt.toISOString(),
    };
  }

  async function tooSoon(tx: Transaction, phone: string): Promise<ApiError> {
    const { rows } = await tx.query<{ resend_at: Date }>(
      'SELECT resend_at FROM login_codes WHERE phone = $1',
      [phone],
    );
    return new ApiError(429, 'OTP_RESEND_TOO_SOON', rows[0]?.resend_at);
  }

  /** Spends a right code together with the work that it allows. */
  async function answer<Result>(
    { phone, challengeId, code }: CodeAnswer,
    address: string,
    work: (tx: Transaction) => Promise<Result>,
  ): Promise<Result> {
    // The try is counted before anything is compared, so that many at once gain nothing.
    const { rows } = await pool.query<{ code_hash: Buffer }>(
      `UPDATE login_codes SET tries = tries + 1
       WHERE phone = $1 AND id = $2 AND tries < $3 AND expires_at > $4 RETURNING code_hash`,
      [phone, challengeId, TRIES_PER_CODE, clock.now()],
    );
    if (!rows[0]) throw wrongCode();
    await takeTurn(pool, triesKey(phone), triesPerPhone, clock.now());
    const sender = senderOf(address);
    const missesKey = `misses ${sender}`;
    if (sender) await takeTurn(pool, missesKey, missesPerSender, clock.now());
    if (!timingSafeEqual(rows[0].code_hash, hashOf(challengeId + code))) throw wrongCode();
    const { tries, result } = await transaction(pool, async (tx) => {
      const spent = await tx.query('DELETE FROM login_codes WHERE phone = $1 AND id = $2', [
        phone,
        challengeId,
      ]);
      if (spent.rowCount === 0) throw wrongCode();
      return { tries: await forgetTurns(tx, triesKey(phone)), result: await work(tx) };
    });
    // Whoever got in was no guesser, whatever she mistyped before.
    await returnTurns(pool, missesKey, tries);
    await returnTurns(pool, `sender ${sender}`, 1);
    return result;
  }

  return { request, answer };
}
