import type {
  AssistantCommand,
  AssistantCommandResult,
  AssistantThread,
} from 'domain/api/assistant';
import { assistantLimits } from 'domain/assistant';
import { type Transaction, transaction } from '../db/pool';
import { ApiError } from '../http/errors';
import type { Services } from '../http/resource';
import type { Answer } from './answers';
import type { Cipher } from './cipher';
import { type AssistantRecord, changeRecord, mustConsent } from './record';
import {
  countThreads,
  dropThread,
  dropThreads,
  findThread,
  lockRecord,
  readInbox,
  storeRecord,
  storeThread,
} from './store';
import { changeThread, newThread } from './thread';

type Desk = {
  tx: Transaction;
  cipher: Cipher;
  userId: string;
  record: AssistantRecord;
  now: Date;
};

/** What the command changes is kept as a whole, and answered as it then stands. */
export const runCommand = (
  { pool, cipher, clock }: Services,
  userId: string,
  command: AssistantCommand,
  answer: Answer,
): Promise<AssistantCommandResult> =>
  transaction(pool, async (tx) => {
    const record = await lockRecord(tx, cipher, userId);
    const desk = { tx, cipher, userId, record, now: clock.now() };
    const thread = await apply(desk, command, answer);
    return { inbox: await readInbox(tx, cipher, userId, desk.now), thread };
  });

async function apply(
  desk: Desk,
  command: AssistantCommand,
  answer: Answer,
): Promise<AssistantThread | undefined> {
  const { tx, cipher, userId, record, now } = desk;
  switch (command.kind) {
    case 'create':
      return createThread(desk, command);
    case 'delete_thread':
      await dropThread(tx, userId, command.threadId);
      await storeRecord(tx, cipher, userId, record);
      return undefined;
    case 'settings':
    case 'memory':
    case 'delete_memory':
    case 'clear':
      await storeRecord(tx, cipher, userId, changeRecord(record, command, now));
      if (command.kind === 'clear') await dropThreads(tx, userId);
      return undefined;
    default: {
      const held = await findThread(tx, cipher, userId, command.threadId, now);
      if (!held) throw threadNotFound();
      const thread = changeThread(held, command, { record, answer, now });
      return thread === held ? held : keep(desk, thread);
    }
  }
}

export const threadNotFound = () => new ApiError(404, 'ASSISTANT_THREAD_NOT_FOUND');

async function createThread(
  desk: Desk,
  command: AssistantCommand<'create'>,
): Promise<AssistantThread> {
  const { tx, cipher, userId, record, now } = desk;
  const held = await findThread(tx, cipher, userId, command.id, now);
  if (held) return held;
  mustConsent(record);
  if (!record.settings.historyEnabled) throw new ApiError(409, 'ASSISTANT_HISTORY_DISABLED');
  if ((await countThreads(tx, userId, now)) >= assistantLimits.threads)
    throw new ApiError(409, 'ASSISTANT_THREAD_LIMIT');
  return keep(desk, newThread(command, now));
}

async function keep(
  { tx, cipher, userId, record }: Desk,
  thread: AssistantThread,
): Promise<AssistantThread> {
  await storeThread(tx, cipher, userId, thread);
  await storeRecord(tx, cipher, userId, record);
  return thread;
}
