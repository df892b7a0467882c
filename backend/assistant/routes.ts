import {
  type AssistantMessage,
  assistantCommand,
  assistantThreadParams,
  temporaryMessageRequest,
} from 'domain/api/assistant';
import { assistantLimits } from 'domain/assistant';
import { readLibrary } from '../content/library';
import type { Resource } from '../http/resource';
import { takeTurn } from '../http/turns';
import { createAnswers } from './answers';
import { runCommand, threadNotFound } from './commands';
import { checkedText } from './record';
import { dropIdleThreads, findThread, readInbox } from './store';
import { asMessage } from './thread';

const mostMessages = { most: 30, seconds: 60 };

/** Her conversations with the assistant, which answers by rules and from the library. */
export const assistantRoutes: Resource = async (server, { pool, clock }) => {
  const { articles } = await readLibrary();
  const answer = createAnswers(articles);
  const maySend = (userId: string) =>
    takeTurn(pool, `assistant ${userId}`, mostMessages, clock.now());

  server.addHook('preHandler', async () => {
    await dropIdleThreads(pool, clock.now());
  });

  server.get('/v1/me/assistant', async ({ userId }) => readInbox(pool, userId));

  server.get(
    '/v1/me/assistant/threads/:id',
    { schema: { params: assistantThreadParams } },
    async ({ userId, params: { id } }) => {
      const thread = await findThread(pool, userId, id);
      if (!thread) throw threadNotFound();
      return thread;
    },
  );

  server.post(
    '/v1/me/assistant/commands',
    { schema: { body: assistantCommand } },
    async ({ userId, body }) => {
      if (body.kind === 'send') await maySend(userId);
      return runCommand(pool, userId, body, { answer, now: clock.now() });
    },
  );

  server.post(
    '/v1/me/assistant/temporary',
    // The whole conversation comes with every message.
    { schema: { body: temporaryMessageRequest }, bodyLimit: 1024 * 1024 },
    async ({ userId, body: { topic, messages } }): Promise<AssistantMessage> => {
      await maySend(userId);
      const last = messages.at(-1);
      const said = last?.role === 'user' ? last.text : '';
      const text = checkedText(said, assistantLimits.message, 'INVALID_MESSAGE');
      return asMessage(answer(text, { topic, messages: messages.slice(0, -1) }), clock.now());
    },
  );
};
