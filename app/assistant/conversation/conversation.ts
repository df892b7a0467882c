import type {
  AssistantCommand,
  AssistantCommandResult,
  AssistantInbox,
  AssistantMessage,
  AssistantThread,
} from 'domain/api/assistant';
import { assistantLimits } from 'domain/assistant';
import { topicById } from 'domain/assistant/topics';
import { urgentReply } from 'domain/assistant/urgent/answer';
import type { Maternity } from 'domain/life/stage';
import { createStore } from 'zustand';
import { failureCode } from '@/core/loading/failureCode';
import { report } from '@/core/loading/report';
import { assistantError } from '../data/assistantError';
import { assistantId } from '../data/assistantId';
import type { ConversationRepository } from '../data/conversationClient';
import { isReady } from '../data/readiness';

/** What the screen's address says. */
export type ConversationStart = {
  id?: string;
  topic?: string;
  prompt?: string;
  temporary?: string;
  entry?: string;
  articleId?: string;
};

type Conversation = {
  inbox?: AssistantInbox;
  /** The kept conversation; there is none before the first message. */
  thread?: AssistantThread;
  /** All that was said in a temporary conversation, which nobody else keeps. */
  messages: AssistantMessage[];
  /** What she is writing. */
  text: string;
  /** What is being sent. */
  pending?: string;
  /** What can't wait for the back end's answer, or for a connection. */
  urgent?: AssistantMessage;
  loading: boolean;
  /** A message or a change is on its way; there is never a second one beside it. */
  busy: boolean;
  error?: string;
  write: (text: string) => void;
  load: () => Promise<void>;
  send: (text: string) => Promise<void>;
  /** Sends what she has written, or reads everything again. */
  retry: () => Promise<void>;
  /** What the back end made of the change; nothing when it failed. */
  run: (command: AssistantCommand) => Promise<AssistantCommandResult | undefined>;
};

const entries = ['today', 'calendar', 'article'] as const;

const isGone = (failure: unknown) => failureCode(failure) === 'ASSISTANT_THREAD_NOT_FOUND';

/**
 * Temporary because she asked for it, or because no history is kept. What began like that stays
 * so: she was told that it is written down nowhere.
 */
export const isTemporary = (
  { id, temporary }: ConversationStart,
  { inbox, thread, messages }: Pick<Conversation, 'inbox' | 'thread' | 'messages'>,
): boolean =>
  temporary === '1' ||
  messages.length > 0 ||
  (!id && !thread && inbox?.settings.historyEnabled === false);

export const topicOf = (start: ConversationStart, thread: AssistantThread | undefined) =>
  topicById(thread?.topic ?? start.topic);

type Surroundings = {
  /** What she asked on another screen: it is sent without another touch. */
  asked?: string;
  /** What the app knows of a pregnancy or a birth. */
  maternity?: Maternity;
  /** Hears of every answer. */
  onAnswered: () => void;
};

/** One conversation with the assistant. */
export const createConversation = (
  repository: ConversationRepository,
  start: ConversationStart,
  { asked, maternity, onAnswered }: Surroundings,
) =>
  createStore<Conversation>((set, get) => {
    const id = start.id ?? assistantId();
    let isKept = start.id !== undefined;
    let latestLoad = 0;
    /** The opening message waits until the assistant may answer, and is sent by itself only once. */
    let opening = start.id ? undefined : asked;
    /** Sent again by the same name, a message that had arrived after all is not added twice. */
    let outgoing: { id: string; text: string } | undefined;

    /** An answer to a change is newer than whatever is being read meanwhile. */
    const take = ({ inbox, thread = get().thread }: AssistantCommandResult) => {
      latestLoad += 1;
      set({ inbox, thread, loading: false });
    };

    const read = async (error?: string) => {
      latestLoad += 1;
      const own = latestLoad;
      set({ loading: true, error });
      try {
        const inbox = await repository.inbox();
        const thread = isKept ? await repository.thread(id) : undefined;
        if (own === latestLoad) set({ inbox, thread, loading: false });
      } catch (failure) {
        report(failure);
        if (own !== latestLoad) return;
        set({ error: assistantError(failure), loading: false });
        if (isGone(failure)) set({ thread: undefined });
      }
    };

    /** What changed elsewhere is read at once, so that her next try can succeed. */
    const fail = async (failure: unknown) => {
      report(failure);
      const error = assistantError(failure);
      if (failureCode(failure) === 'REVISION_CONFLICT' || isGone(failure)) await read(error);
      else set({ error });
    };

    const create = async (): Promise<AssistantThread> => {
      const result = await repository.mutate({
        kind: 'create',
        id,
        topic: topicOf(start, undefined).id,
        entry: entries.find((entry) => entry === start.entry) ?? 'messages',
        ...(start.articleId && { articleId: start.articleId }),
      });
      isKept = result.thread !== undefined;
      take(result);
      if (!result.thread) throw new Error('ASSISTANT_UNAVAILABLE');
      return result.thread;
    };

    const sendKept = async (message: { id: string; text: string }) => {
      const thread = get().thread ?? (await create());
      const { id: threadId, revision: expectedRevision } = thread;
      take(await repository.mutate({ kind: 'send', threadId, ...message, expectedRevision }));
    };

    const sendTemporary = async (message: { id: string; text: string }) => {
      const createdAt = new Date().toISOString();
      const messages = [...get().messages, { ...message, role: 'user', createdAt } as const];
      const reply = await repository.temporary(topicOf(start, undefined).id, messages);
      set({ messages: [...messages, reply] });
    };

    /** One that could not be sent yet still stands. */
    const urgentAnswer = (
      text: string,
      { thread, messages, urgent }: Pick<Conversation, 'thread' | 'messages' | 'urgent'>,
    ): AssistantMessage | undefined => {
      const reply = urgentReply(text, {
        topic: topicOf(start, thread).id,
        messages: [...(thread?.messages ?? messages), ...(urgent ? [urgent] : [])],
        maternity,
      });
      return reply && { id: 'urgent', createdAt: new Date().toISOString(), ...reply };
    };

    const send = async (typed: string) => {
      const text = typed.trim();
      if (text === '' || get().busy) return;
      if (text.length > assistantLimits.message) {
        set({ error: assistantError(new Error('INVALID_MESSAGE')) });
        return;
      }
      // A choice that she taps leaves alone what she was writing.
      const isWritten = get().text.trim() === text;
      set({ busy: true, error: undefined, pending: text, urgent: urgentAnswer(text, get()) });
      if (isWritten) set({ text: '' });
      if (outgoing?.text !== text) outgoing = { id: assistantId(), text };
      try {
        await (isTemporary(start, get()) ? sendTemporary(outgoing) : sendKept(outgoing));
        outgoing = undefined;
        set({ urgent: undefined });
        onAnswered();
      } catch (failure) {
        // She may have gone on writing meanwhile.
        const later = get().text;
        const both = isWritten ? `${text}\n${later}` : later;
        set({ pending: undefined, text: later === '' ? text : both });
        await fail(failure);
      }
      set({ busy: false, pending: undefined });
    };

    const load = async () => {
      await read();
      const { loading, inbox, busy } = get();
      if (opening === undefined || loading || busy || !isReady(inbox)) return;
      const prompt = opening;
      opening = undefined;
      await send(prompt);
    };

    return {
      messages: [],
      text: start.prompt ?? '',
      urgent: opening === undefined ? undefined : urgentAnswer(opening, { messages: [] }),
      loading: true,
      busy: false,
      write: (text) => set({ text }),
      load,
      send,
      retry: () => {
        const { text, inbox } = get();
        return text.trim() !== '' && isReady(inbox) ? send(text) : load();
      },
      run: async (command) => {
        if (get().busy) return undefined;
        set({ busy: true, error: undefined });
        try {
          const result = await repository.mutate(command);
          take(result);
          return result;
        } catch (failure) {
          await fail(failure);
          return undefined;
        } finally {
          set({ busy: false });
        }
      },
    };
  });
