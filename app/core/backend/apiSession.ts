import type { ApiSession } from 'domain/api/auth';
import { valueIn } from '../loading/fromOutside';

const token = /^[\w-]{43}$/;
const isToken = (value: unknown) => typeof value === 'string' && token.test(value);
const isTime = (value: unknown) => typeof value === 'string' && !Number.isNaN(Date.parse(value));

export function isApiSession(value: unknown): value is ApiSession {
  const session = value as Partial<ApiSession> | null;
  return (
    session?.tokenType === 'Bearer' &&
    isToken(session.accessToken) &&
    isToken(session.refreshToken) &&
    typeof session.userId === 'string' &&
    isTime(session.expiresAt) &&
    isTime(session.refreshExpiresAt)
  );
}

/** The session in a stored text; anything but a whole one is none. */
export function parseApiSession(text: string | null): ApiSession | undefined {
  const value = valueIn(text);
  return isApiSession(value) ? value : undefined;
}
