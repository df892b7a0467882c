import { createCipheriv, createDecipheriv, hkdfSync, randomBytes } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { packJson, unpackJson } from '../http/compression';
import { ApiError } from '../http/errors';
import type { Settings } from '../settings';

const algorithm = 'aes-256-gcm';
/** The first byte of what is encrypted; JSON never begins with it. */
export const SEALED = 1;
const NONCE = 12;
const TAG = 16;

/** Encrypts what is kept of her conversations, so that it can be read with the key alone. */
export type Cipher = {
  seal(userId: string, name: string, value: unknown): Buffer;
  /** Fails for another user, another name or another key. */
  open<Value>(userId: string, name: string, sealed: Buffer): Value;
};

function refuse(): never {
  throw new ApiError(503, 'ASSISTANT_DATA_DISABLED');
}

/**
 * In place of a key that is lost. Nothing is encrypted with a new one, and nothing written over, since
 * the old one may be found again.
 */
export const lostCipher: Cipher = { seal: refuse, open: refuse };

/** Where an installation without ASSISTANT_KEY keeps its key. */
export const keyFile = (folder: string): string => `${folder}.key`;

export function createCipher({
  ASSISTANT_KEY: given,
  DATA_DIR: folder,
}: Pick<Settings, 'ASSISTANT_KEY' | 'DATA_DIR'>): Cipher {
  const file = keyFile(folder);
  let key: Buffer | undefined = given ? Buffer.from(given, 'hex') : undefined;
  const keyOf = (userId: string) => {
    key ??= readKey(file);
    return Buffer.from(hkdfSync('sha256', key, '', userId, 32));
  };
  return {
    seal(userId, name, value) {
      if (!key) makeKey(file);
      const nonce = randomBytes(NONCE);
      const cipher = createCipheriv(algorithm, keyOf(userId), nonce).setAAD(Buffer.from(name));
      const content = Buffer.concat([cipher.update(packJson(value)), cipher.final()]);
      return Buffer.concat([Buffer.of(SEALED), nonce, cipher.getAuthTag(), content]);
    },
    open(userId, name, sealed) {
      // Written before anything was encrypted.
      if (sealed[0] !== SEALED) return JSON.parse(sealed.toString());
      const nonce = sealed.subarray(1, 1 + NONCE);
      const tag = sealed.subarray(1 + NONCE, 1 + NONCE + TAG);
      const decipher = createDecipheriv(algorithm, keyOf(userId), nonce, { authTagLength: TAG })
        .setAAD(Buffer.from(name))
        .setAuthTag(tag);
      const content = decipher.update(sealed.subarray(1 + NONCE + TAG));
      return unpackJson(Buffer.concat([content, decipher.final()])) as never;
    },
  };
}

/** An installation without a key makes its own when it first has something to encrypt. */
function makeKey(file: string): void {
  try {
    // Of two processes that need it at once, one makes it.
    writeFileSync(file, `${randomBytes(32).toString('hex')}\n`, { flag: 'wx', mode: 0o600 });
    console.log(`The assistant's conversations are encrypted with the key in ${file}: keep it.`);
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EEXIST')
      throw new Error(`No key can be kept in ${file}: set ASSISTANT_KEY.`, { cause: error });
  }
}

function readKey(file: string): Buffer {
  const key = readFileSync(file, 'utf8').trim();
  if (!/^[0-9a-f]{64}$/i.test(key)) throw new Error(`${file} holds no key.`);
  return Buffer.from(key, 'hex');
}
