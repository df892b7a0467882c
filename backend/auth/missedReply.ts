import { ApiError } from '../http/errors';

/** A phone that missed the reply sends the same code again, which is spent: `again` answers it. */
export async function orMissed<Reply>(
  answer: Promise<Reply>,
  again: () => Promise<Reply | undefined>,
): Promise<Reply> {
  try {
    return await answer;
  } catch (refusal) {
    const isSpent = refusal instanceof ApiError && refusal.code === 'OTP_INVALID_OR_EXPIRED';
    const reply = isSpent ? await again() : undefined;
    if (!reply) throw refusal;
    return reply;
  }
}
