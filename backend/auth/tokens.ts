import { createHash, randomBytes } from 'node:crypto';

/** 256 random bits as 43 characters. */
export const newToken = (): string => randomBytes(32).toString('base64url');

/** What the database keeps instead of a token or a code. */
export const hashOf = (secret: string): Buffer => createHash('sha256').update(secret).digest();
