import { create } from 'zustand';
import { createMutex } from '@/core/loading/mutex';
import { report } from '@/core/loading/report';
import { restartOtherTabs } from '@/platform/otherTabs';
import { steadyNow } from '@/platform/steadyClock';
import { type AutoLockDelay, shouldLockAfterLeaving } from './autoLock';
import { cooldownFor } from './cooldown';
import { type KeptPin, readLockRecord, writeLockRecord } from './lockRecord';

type AppLockState = {
  ready: boolean;
  /** A PIN is set on this phone. */
  enabled: boolean;
  locked: boolean;
  delay: AutoLockDelay;
  /** Wrong PINs in a row. */
  failed: number;
  /** Tries are refused until this moment of the steady clock; 0 means no wait. */
  cooldownUntil: number;
};

type AppLockActions = {
  /** Every cold start with a PIN set begins locked. */
  hydrate: () => Promise<void>;
  setPin: (kept: KeptPin) => Promise<void>;
  turnOff: () => Promise<void>;
  setDelay: (delay: AutoLockDelay) => Promise<void>;
  /** Tries a PIN, and unlocks the app with the right one; a try during a wait is not even counted. */
  unlock: (isRight: (kept: KeptPin) => boolean, now?: number) => boolean;
  /** How much longer no try is taken, in ms. */
  waitLeft: (now?: number) => number;
  leave: (now?: number) => void;
  resume: (now?: number) => void;
  clear: () => Promise<void>;
};

const unlocked = { locked: false, failed: 0, cooldownUntil: 0 };
const noLock = { enabled: false, ...unlocked };

/** The lock of this phone. Neither the PIN nor anything of it ever reaches the back end. */
export const useAppLock = create<AppLockState & AppLockActions>((set, get) => {
  let held: KeptPin | null = null;
  let leftAt: number | undefined;
  // The phone's store does not promise to write in the order in which it was asked.
  const inTurn = createMutex();

  function save() {
    const { delay, failed, cooldownUntil } = get();
    const record = held && { ...held, delay, failed, cooldownUntil };
    return inTurn(() => writeLockRecord(record));
  }

  /** What the phone could not keep is taken back: she would rely on a lock that isn't there. */
  async function change(next: Partial<AppLockState>, record = held) {
    const { enabled, delay, failed, cooldownUntil } = get();
    const heldBefore = held;
    held = record;
    leftAt = undefined;
    set(next);
    try {
      await save();
    } catch (failure) {
      held = heldBefore;
      set({ enabled, delay, failed, cooldownUntil });
      throw failure;
    }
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

    async setPin(kept) {
      await change({ enabled: true, ...unlocked }, kept);
      restartOtherTabs();
    },

    async turnOff() {
      await change(noLock, null);
      restartOtherTabs();
    },

    async setDelay(delay) {
      await change({ delay });
      restartOtherTabs();
    },

    unlock(isRight, now = steadyNow()) {
      if (get().waitLeft(now) > 0) return false;
      const right = held !== null && isRight(held);
      if (right) {
        leftAt = undefined;
        set(unlocked);
      } else {
        const failed = get().failed + 1;
        const wait = cooldownFor(failed);
        set({ failed, cooldownUntil: wait && now + wait });
      }
      save().catch(report);
      return right;
    },

    waitLeft(now = steadyNow()) {
      const { cooldownUntil, failed } = get();
      const wait = cooldownFor(failed);
      if (cooldownUntil - now <= wait) return Math.max(0, cooldownUntil - now);
      // The phone was started anew: nobody can tell how much of the wait is over, so it begins again.
      set({ cooldownUntil: now + wait });
      save().catch(report);
      return wait;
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
      await save().catch(report);
    },
  };
});
