import { failureCode } from './failureCode';

type Writing<Change, Reply> = {
  /** Has to take a change again that was kept already. */
  send: (change: Change) => Promise<Reply>;
  /** Whether both change the same, and were made on the same revision. */
  isOnSame: (change: Change, earlier: Change) => boolean;
  /** The change on the revision that the reply to the earlier one gives. */
  onTop: (change: Change, earlier: Change, reply: Reply) => Change | Promise<Change>;
  /** The next change builds on what is read after the reply, and that may get lost as well. */
  readsLater?: boolean;
};

/**
 * Optimistic locking: sends changes that build on a revision. When a reply gets lost nobody knows
 * whether the change was kept, and what she changes next may be refused as outdated although nobody
 * else changed anything. Then the earlier change is sent again: one that was kept is answered with
 * its revision.
 */
export function createRevisedWrites<Change, Reply>({
  send,
  isOnSame,
  onTop,
  readsLater = false,
}: Writing<Change, Reply>) {
  /** Newest first; with `readsLater` also the last one that was answered. */
  let unanswered: Change[] = [];

  async function onTopOfEarlier(change: Change, refusal: unknown): Promise<Reply> {
    for (const earlier of unanswered.filter((other) => isOnSame(change, other))) {
      const reply = await send(earlier).catch((failure) => {
        if (failureCode(failure) !== 'REVISION_CONFLICT') throw failure;
      });
      if (reply) return send(await onTop(change, earlier, reply));
    }
    throw refusal;
  }

  return async (change: Change): Promise<Reply> => {
    try {
      const reply = await send(change).catch((failure) => {
        if (failureCode(failure) !== 'REVISION_CONFLICT') throw failure;
        return onTopOfEarlier(change, failure);
      });
      unanswered = readsLater ? [change] : [];
      return reply;
    } catch (failure) {
      if (failureCode(failure) === 'NETWORK_ERROR') unanswered = [change, ...unanswered];
      throw failure;
    }
  };
}
