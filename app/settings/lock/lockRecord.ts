import { fieldsOf, valueIn } from '@/core/loading/fromOutside';
import { deleteItem, getItem, setItem } from '@/platform/secureStore';
import { type AutoLockDelay, isAutoLockDelay } from './autoLock';

const APP_LOCK_KEY = 'quorel.app-lock.v1';

export type KeptPin = { salt: string; hash: string };

/** What the phone keeps while a PIN is set. */
export type AppLockRecord = KeptPin & {
  delay: AutoLockDelay;
  /** Wrong PINs in a row. */
  failed: number;
  /** No try is taken before this moment of the steady clock; 0 when there is no wait. */
  cooldownUntil: number;
};

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
const positive = (value: unknown) => (typeof value === 'number' && value > 0 ? value : 0);

/**
 * Null when no PIN is set or nothing readable is stored. Fails when the phone doesn't tell: an app
 * that may be locked is not opened.
 */
export async function readLockRecord(): Promise<AppLockRecord | null> {
  const stored = fieldsOf(valueIn(await getItem(APP_LOCK_KEY)));
  const { salt, hash, delay, failed, cooldownUntil } = stored;
  if (!isText(salt) || !isText(hash)) return null;
  return {
    salt,
    hash,
    delay: isAutoLockDelay(delay) ? delay : 'immediate',
    failed: Math.min(positive(failed), 99),
    cooldownUntil: positive(cooldownUntil),
  };
}

export const writeLockRecord = (record: AppLockRecord | null) =>
  record ? setItem(APP_LOCK_KEY, JSON.stringify(record)) : deleteItem(APP_LOCK_KEY);
