import { existsSync } from 'node:fs';
import { BlockList, isIP } from 'node:net';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { mayContact } from 'domain/address';
import { z } from 'zod';
import { StartError } from './startError';

const repository = fileURLToPath(new URL('../', import.meta.url));

const whole = (from: number, to: number) => {
  const message = `must be a whole number from ${from} to ${to}`;
  return z.coerce.number(message).int(message).min(from, message).max(to, message);
};
/** Relative paths start at the repository, wherever the command was typed. */
const path = z.string().transform((text) => resolve(repository, text));
const webAddress = z
  .string()
  .refine(
    (text) => URL.canParse(text) && mayContact(text),
    'must be an https address (plain http only on this machine)',
  );

const isOrigin = (text: string) => URL.canParse(text) && new URL(text).origin === text;

function areProxies(text: string): boolean {
  try {
    for (const part of text.split(',').map((part) => part.trim())) {
      const [address = '', bits = '0'] = part.split('/');
      if (part !== 'loopback')
        new BlockList().addSubnet(address, Number(bits), isIP(address) === 6 ? 'ipv6' : 'ipv4');
    }
    return true;
  } catch {
    return false;
  }
}

const environment = z.object({
  PORT: whole(0, 65_535).default(4000),
  HOST: z.string().default('127.0.0.1'),
  DATA_DIR: path.default(join(repository, '.data')),
  DATABASE_URL: z
    .string()
    .regex(/^postgres(ql)?:\/\//, 'must begin with postgres://')
    .optional(),
  /** Encrypts the assistant's conversations. */
  ASSISTANT_KEY: z
    .string()
    .regex(/^[0-9a-f]{64}$/i, 'must be 64 hexadecimal digits')
    .optional(),
  /** How many of the database's connections this process takes at most, beside one that listens. */
  DATABASE_CONNECTIONS: whole(2, 1000).default(16),
  /** A file that gets every text message instead of a phone. */
  SMS_OUTBOX: path.optional(),
  /** Where text messages are handed over to be sent. */
  SMS_HOOK_URL: webAddress.optional(),
  SMS_HOOK_KEY: z.string().optional(),
  OTP_RESEND_SECONDS: whole(0, 120).default(60),
  GOOGLE_WEB_CLIENT_ID: z.string().optional(),
  GOOGLE_KEYS_URL: webAddress.default('https://www.googleapis.com/oauth2/v3/certs'),
  /** The built web app. */
  WEB_DIR: path
    .refine((folder) => existsSync(join(folder, 'index.html')), 'must hold an index.html')
    .optional(),
  /** Another page that may call this server, such as the one of a development server. */
  ALLOWED_ORIGIN: z
    .string()
    .refine(isOrigin, 'must be an address without a path, such as https://example.org')
    .optional(),
  /** Proxies that are believed about where a request came from. */
  TRUSTED_PROXIES: z
    .string()
    .refine(areProxies, 'must be "loopback" or addresses such as 10.0.0.1 or 10.0.0.0/8')
    .default('loopback'),
  CONTACT_EMAIL: z.email('must be an e-mail address').optional(),
});
export type Settings = z.infer<typeof environment>;

export function readSettings(variables: NodeJS.ProcessEnv = process.env): Settings {
  const given = Object.entries(variables).filter(([, text]) => text !== '');
  const { success, data, error } = environment.safeParse(Object.fromEntries(given));
  if (success) return data;
  const [issue] = error.issues;
  throw new StartError(`${String(issue?.path[0])} ${issue?.message}.`);
}
