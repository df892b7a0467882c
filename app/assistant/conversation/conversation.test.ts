import type { AssistantCommand, AssistantInbox, AssistantThread } from 'domain/api/assistant';
import { assistantConsentVersion } from 'domain/assistant';
import { type ConversationStart, createConversation, isTemporary } from './conversation';

/** Keeps one conversation, and refuses while it is told to. */
function backend() {
  const thread = { id: 't', title: 'چرخه من', topic: 'cycle', revision: 0, messages: [] };
  const server = {
    settings: { consentVersion: null as string | null, historyEnabled: true },
    thread: thread as unknown as AssistantThread,
    refusal: undefined as string | undefined,
    said: [] as { id: string; text: string }[],
    meanwhile: () => {},
  };
  const inbox = () =>
    ({
      settings: { ...server.settings },
      capabilities: { storage: 'account', journeyVersion: 1 },
      threads: [],
    }) as unknown as AssistantInbox;
  const refuse = () => {
    server.meanwhile();
    if (server.refusal) throw new Error(server.refusal);
  };
  const repository = {
    inbox: async () => {
      refuse();
      return inbox();
    },
    thread: async () => ({ ...server.thread }),
    mutate: async (command: AssistantCommand) => {
      if (command.kind === 'send') {
        server.said.push({ id: command.id, text: command.text });
        refuse();
        if (command.expectedRevision !== server.thread.revision)
          throw new Error('REVISION_CONFLICT');
        server.thread.revision += 1;
      }
      return { inbox: inbox(), thread: { ...server.thread } };
    },
    temporary: async (_: string, messages: { id: string; text: string }[]) => {
      server.said.push(...messages.slice(-1));
      refuse();
      return { id: 'r', role: 'assistant', text: 'سلام', createdAt: '' } as const;
    },
  };
  return { server, repository };
}

async function open(start: ConversationStart = {}, { agreed = true, asked = '' } = {}) {
  const { server, repository } = backend();
  if (agreed) server.settings.consentVersion = assistantConsentVersion;
  const answered = jest.fn();
  const conversation = createConversation(repository, start, {
    asked: asked || undefined,
    onAnswered: answered,
  });
  await conversation.getState().load();
  return { server, answered, now: conversation.getState };
}

test.each([{}, { temporary: '1' }])(
  'a message that failed is hers again, opened with %j',
  async (start) => {
    const { server, answered, now } = await open(start);
    now().write('درد دارم');
    server.refusal = 'NETWORK_ERROR';
    server.meanwhile = () => now().write('از دیروز');
    await now().send('درد دارم');
    expect(now()).toMatchObject({ text: 'درد دارم\nاز دیروز', busy: false, pending: undefined });
    expect(now().error).toBeDefined();

    // The same words again are the same message.
    server.meanwhile = () => {};
    now().write('درد دارم');
    await now().retry();
    server.refusal = undefined;
    await now().retry();
    const ids = server.said.map(({ id }) => id);
    expect(ids).toEqual([ids[0], ids[0], ids[0]]);
    expect(now()).toMatchObject({ text: '', error: undefined });
    expect(answered).toHaveBeenCalledTimes(1);
  },
);

test('a choice that she taps leaves what she was writing', async () => {
  const { server, now } = await open();
  now().write('فکر می‌کنم');
  await now().send('ادامه');
  server.refusal = 'NETWORK_ERROR';
  await now().send('ادامه');
  expect(now().text).toBe('فکر می‌کنم');
});

test('the opening message waits for her consent and is sent once', async () => {
  const { server, now } = await open({ prompt: 'خواب' }, { agreed: false, asked: 'خواب' });
  expect(now().text).toBe('خواب');
  server.settings.consentVersion = assistantConsentVersion;
  await now().load();
  await now().load();
  expect(server.said.map(({ text }) => text)).toEqual(['خواب']);
});

test('what only an address says is left for her to send', async () => {
  for (const start of [{ prompt: 'خواب' }, { id: 't', prompt: 'خواب' }]) {
    const { server, now } = await open(start);
    expect([server.said, now().text]).toEqual([[], 'خواب']);
  }
});

test('an emergency is answered at once, and stays answered without a connection', async () => {
  const { server, now } = await open();
  server.refusal = 'NETWORK_ERROR';
  const answers: (string | undefined)[] = [];
  server.meanwhile = () => answers.push(now().urgent?.text);
  await now().send('می‌خوام بمیرم');
  await now().send('کسی پیشم نیست');
  answers.push(now().urgent?.text);
  expect(answers).toEqual(Array(3).fill(expect.stringContaining('115')));
  server.refusal = undefined;
  await now().retry();
  expect(now().urgent).toBeUndefined();
});

test('after a change on another phone her next try succeeds', async () => {
  const { server, now } = await open({ id: 't' });
  server.thread.revision = 5;
  now().write('سلام');
  await now().retry();
  expect(now()).toMatchObject({ text: 'سلام', thread: { revision: 5 } });
  expect(now().error).toMatch('جای دیگری تغییر کرده');
  await now().retry();
  expect(now()).toMatchObject({ text: '', error: undefined, thread: { revision: 6 } });

  // Deleted there, it begins anew with what she was writing.
  server.refusal = 'ASSISTANT_THREAD_NOT_FOUND';
  await now().send('چرا؟');
  expect(now()).toMatchObject({ text: 'چرا؟', thread: undefined });
  expect(now().error).toMatch('پیدا نشد');
});

test('a failed reload takes nothing away', async () => {
  const { server, now } = await open({ id: 't' });
  server.refusal = 'NETWORK_ERROR';
  await now().load();
  expect(now()).toMatchObject({ thread: { id: 't' }, loading: false });
  expect(now().inbox && now().error).toBeDefined();
});

test('a conversation that began as a temporary one stays so', async () => {
  const { server, now } = await open();
  server.settings.historyEnabled = false;
  await now().load();
  await now().send('سلام');
  server.settings.historyEnabled = true;
  await now().load();
  expect(now().messages).toHaveLength(2);
  expect(isTemporary({}, now())).toBe(true);
});
