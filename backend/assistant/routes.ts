/*
 * Serves the assistant over HTTP: the inbox, one thread, commands that change what is stored, and
 * temporary conversations that are answered without being stored. Both ways of sending a message
 * pass the same rate limit, then get an answer function that knows the maternity part of her cycle
 * snapshot. Stored messages go on through `runCommand`; temporary ones are checked and answered
 * right here.
 */
import {
  type AssistantMessage,
  assistantCommand,
  assistantThreadParams,
  temporaryMessageRequest,
} from 'domain/api/assistant';
import type { CycleSnapshot } from 'domain/api/cycle';
import { assistantLimits } from 'domain/assistant';
import { tehranDateKey } from 'domain/dateKeys';
import { readLibrary } from '../content/library';
import { readSnapshot } from '../cycle/store';
import { readHelpArticles } from '../help/articles';
import { unpackJson } from '../http/compression';
import { limitRate } from '../http/rateLimit';
import type { Resource } from '../http/resource';
import { type Answer, createAnswers } from './answers';
import { runCommand, threadNotFound } from './commands';
import { checkedText, mustConsent } from './record';
import { findThread, readInbox, readRecord } from './store';
import { asMessage } from './thread';

const mostMessages = { most: 30, seconds: 60 };

/** Her conversations with the assistant, which answers by rules and from the library. */
export const assistantRoutes: Resource = async (server, services) => {
  const { pool, clock, cipher } = services;
  const { articles } = await readLibrary();
  // Built once, when the routes are registered, and shared by the requests; what concerns one
  // person is added in `answerFor`.
  const answer = createAnswers(articles, await readHelpArticles());
  /** Answers with what the app knows of a pregnancy, a birth or a loss in mind. */
  async function answerFor(userId: string): Promise<Answer> {
    const packed = await readSnapshot(pool, userId, tehranDateKey(clock.now()));
    const { maternity } = (unpackJson(packed) as CycleSnapshot).life;
    // The conversation is spread last, so a `maternity` of its own would win over that of the
    // snapshot.
    return (text, conversation) => answer(text, { maternity, ...conversation });
  }
  // Temporary and stored messages share this key, and so draw on one allowance.
  const maySend = (userId: string) =>
    limitRate(pool, `assistant ${userId}`, mostMessages, clock.now());

  server.get('/v1/me/assistant', async ({ userId }) =>
    readInbox(pool, cipher, userId, clock.now()),
  );

  server.get(
    '/v1/me/assistant/threads/:id',
    { schema: { params: assistantThreadParams } },
    async ({ userId, params: { id } }) => {
      const thread = await findThread(pool, cipher, userId, id, clock.now());
      if (!thread) throw threadNotFound();
      return thread;
    },
  );

  server.post(
    '/v1/me/assistant/commands',
    { schema: { body: assistantCommand } },
    async ({ userId, body }) => {
      // Other commands neither count towards the rate nor read the snapshot, so they get the plain
      // `answer`.
      if (body.kind !== 'send') return runCommand(services, userId, body, answer);
      await maySend(userId);
      return runCommand(services, userId, body, await answerFor(userId));
    },
  );

  server.post(
    '/v1/me/assistant/temporary',
    // The whole conversation comes with every message.
    { schema: { body: temporaryMessageRequest }, bodyLimit: 1024 * 1024 },
    async ({ userId, body: { topic, messages } }): Promise<AssistantMessage> => {
      await maySend(userId);
      // Nothing is written afterwards, so the record is read without a lock.
      mustConsent(await readRecord(pool, cipher, userId));
      const last = messages.at(-1);
      // An empty list, or one that ends with the assistant's message, gives an empty text, which
      // `checkedText` refuses with INVALID_MESSAGE.
      const said = last?.role === 'user' ? last.text : '';
      const text = checkedText(said, assistantLimits.message, 'INVALID_MESSAGE');
      // The last message goes in as the text and is cut from the history: of three messages, the
      // first two are the conversation. `send` does likewise, passing a thread that doesn't hold
      // the new message yet.
      const reply = (await answerFor(userId))(text, { topic, messages: messages.slice(0, -1) });
      return asMessage(reply, clock.now());
    },
  );
};
