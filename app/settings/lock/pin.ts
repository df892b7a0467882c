import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { restsAsleep } from '@/platform/steadyClock';

export const pinLength = 4;

export const isCompletePin = (text: string) => /^[0-9]{4}$/.test(text);

/** The PIN so far with one more digit; any other key and a fifth digit change nothing. */
export const appendDigit = (pin: string, key: string) =>
  /^[0-9]$/.test(key) && pin.length < pinLength ? pin + key : pin;

/** Only makes two hashes of one PIN differ; it is no secret. */
export const newSalt = () => Date.now().toString(36) + Math.random().toString(36).slice(2, 12);

export const hashPin = (pin: string, salt: string) =>
  bytesToHex(sha256(utf8ToBytes(`${salt}:${pin}`)));

const freeAttempts = 5;
const cooldowns = [30_000, 60_000, 120_000];
const longestCooldown = 300_000;

/** How long, in ms, no further try is taken after so many wrong PINs in a row. */
export function cooldownFor(wrongInARow: number): number {
  if (wrongInARow < freeAttempts) return 0;
  return cooldowns[wrongInARow - freeAttempts] ?? longestCooldown;
}

export function cooldownNotice(remaining: number): string {
  const seconds = Math.max(1, Math.ceil(remaining / 1000));
  const isLong = seconds >= 60;
  const wait = isLong ? `${Math.ceil(seconds / 60)} دقیقه` : `${seconds} ثانیه`;
  const notice = `رمز چند بار اشتباه وارد شد. ${wait} دیگر دوباره امتحان کن.`;
  return isLong && restsAsleep ? `${notice} تا آن وقت صفحهٔ گوشی را روشن نگه دار.` : notice;
}
