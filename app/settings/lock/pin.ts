import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { restsAsleep } from '@/platform/steadyClock';
import type { KeptPin } from './lockRecord';

export const pinLength = 4;

export const isCompletePin = (text: string) => /^[0-9]{4}$/.test(text);

/** The PIN so far with one more digit; any other key and a fifth digit change nothing. */
export const appendDigit = (pin: string, key: string) =>
  /^[0-9]$/.test(key) && pin.length < pinLength ? pin + key : pin;

const hash = (pin: string, salt: string) => bytesToHex(sha256(utf8ToBytes(`${salt}:${pin}`)));

/** What is kept of a PIN. The salt only makes two hashes of one PIN differ; it is no secret. */
export function keptPin(pin: string): KeptPin {
  const salt = Date.now().toString(36) + Math.random().toString(36).slice(2, 12);
  return { salt, hash: hash(pin, salt) };
}

export const isPin = (pin: string) => (kept: KeptPin) => hash(pin, kept.salt) === kept.hash;

export function cooldownNotice(remaining: number): string {
  const seconds = Math.max(1, Math.ceil(remaining / 1000));
  const isLong = seconds >= 60;
  const wait = isLong ? `${Math.ceil(seconds / 60)} دقیقه` : `${seconds} ثانیه`;
  const notice = `رمز چند بار اشتباه وارد شد. ${wait} دیگر دوباره امتحان کن.`;
  return isLong && restsAsleep ? `${notice} تا آن وقت صفحهٔ گوشی را روشن نگه دار.` : notice;
}
