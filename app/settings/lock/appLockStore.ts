import { create } from 'zustand';
import { createQueue } from '@/core/queue';
import { type AutoLockDelay, shouldLockAfterLeaving } from './autoLock';
import { readLockRecord, writeLockRecord } from './lockRecord';
import { cooldownFor, cooldownLeft, hashPin, newSalt } from './pin';

type AppLockState = {
  ready: boolean;
  /** A PIN is set on this phone. */
  enabled: boolean;
  locked: boolean;
  delay: AutoLockDelay;
  /** Wrong PINs at the prompt in a row. */
  failed: number;
  /** Tries are refused until this moment, in ms; 0 means no wait. */
  cooldownUntil: number;
};

type AppLockActions = {
  /** Every cold start with a PIN set begins locked. */
  hydrate: () => Promise<void>;
  setPin: (pin: string) => Promise<void>;
  turnOff: () => Promise<void>;
  setDelay: (delay: AutoLockDelay) => Promise<void>;
  /** Tests a PIN without counting. */
  matches: (pin: string) => boolean;
  /** Tries a PIN at the prompt; a try during a wait is not even counted. */
  unlock: (pin: string, now?: number) => boolean;
  leave: (now?: number) => void;
  resume: (now?: number) => void;
  clear: () => Promise<void>;
};

const unlocked = { locked: false, failed: 0, cooldownUntil: 0 };
const noLock = { enabled: false, ...unlocked };

/** The lock of this phone. Neither the PIN nor anything of it ever reaches the back end. */
export const useAppLock = create<AppLockState & AppLockActions>((set, get) => {
  let held: { salt: string; hash: string } | null = null;
  let leftAt: number | undefined;
  // The phone's store does not promise to write in the order in which it was asked.
  const inTurn = createQueue();

  function save() {
    const { delay, failed, cooldownUntil } = get();
    const record = held && { ...held, delay, failed, cooldownUntil };
    return inTurn(() => writeLockRecord(record));
  }

  return {
    ready: false,
    delay: 'immediate',
    ...noLock,

    async hydrate() {
      if (get().ready) return;
      const record = await readLockRecord();
      if (get().ready) return;
      if (!record) {
        set({ ready: true });
        return;
      }
      const { salt, hash, ...state } = record;
      held = { salt, hash };
      set({ ...state, ready: true, enabled: true, locked: true });
    },

    async setPin(pin) {
      const salt = newSalt();
      held = { salt, hash: hashPin(pin, salt) };
      leftAt = undefined;
      set({ enabled: true, ...unlocked });
      await save();
    },

    async turnOff() {
      held = null;
      leftAt = undefined;
      set(noLock);
      await save();
    },

    async setDelay(delay) {
      set({ delay });
      await save();
    },

    matches: (pin) => held !== null && hashPin(pin, held.salt) === held.hash,

    unlock(pin, now = Date.now()) {
      const { cooldownUntil, failed, matches } = get();
      if (cooldownLeft(cooldownUntil, now) > 0) return false;
      const right = matches(pin);
      if (right) {
        leftAt = undefined;
        set(unlocked);
      } else {
        const wait = cooldownFor(failed + 1);
        set({ failed: failed + 1, cooldownUntil: wait && now + wait });
      }
      save().catch(() => {});
      return right;
    },

    leave(now = Date.now()) {
      const { enabled, locked } = get();
      if (enabled && !locked) leftAt = now;
    },

    resume(now = Date.now()) {
      const { enabled, locked, delay } = get();
      if (!enabled || locked || leftAt === undefined) return;
      if (shouldLockAfterLeaving(leftAt, now, delay)) set({ locked: true });
      leftAt = undefined;
    },

    async clear() {
      held = null;
      leftAt = undefined;
      set({ ready: true, delay: 'immediate', ...noLock });
      await save().catch(() => {});
    },
  };
});
