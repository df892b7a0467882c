import { z } from 'zod';
import {
  type AssistantJourneyId,
  type AssistantTopicId,
  assistantLimits,
  assistantTopicIds,
} from '../assistant';

const id = z.string().min(1).max(80);
const topic = z.enum(assistantTopicIds);
const expectedRevision = z.int().min(0);

const settings = z.object({
  consentVersion: z.string().max(40).nullable(),
  personalized: z.boolean(),
  externalProcessing: z.boolean(),
  allowedProviders: z.array(z.string().max(40)).max(5),
  responseStyle: z.string().max(20),
  historyEnabled: z.boolean(),
});
export type AssistantSettings = z.infer<typeof settings>;

/** Limits of length are checked with the command, since each has a refusal of its own. */
export const assistantCommand = z.discriminatedUnion('kind', [
  z.object({
    kind: z.literal('create'),
    id,
    topic,
    entry: z.enum(['messages', 'today', 'calendar', 'article']),
    articleId: z.string().max(20).optional(),
  }),
  z.object({
    kind: z.literal('send'),
    threadId: id,
    id,
    text: z.string(),
    expectedRevision: expectedRevision.optional(),
  }),
  z.object({
    kind: z.literal('thread'),
    threadId: id,
    expectedRevision,
    title: z.string().optional(),
    pinned: z.boolean().optional(),
    archived: z.boolean().optional(),
    followUpAt: z.string().nullable().optional(),
  }),
  z.object({
    kind: z.literal('feedback'),
    threadId: id,
    messageId: id,
    feedback: z.enum(['helpful', 'unhelpful']),
  }),
  z.object({
    kind: z.literal('save_document'),
    threadId: id,
    messageId: id,
    actionId: id,
    text: z.string(),
  }),
  z.object({ kind: z.literal('delete_thread'), threadId: id }),
  z.object({
    kind: z.literal('settings'),
    expectedRevision: expectedRevision.optional(),
    settings,
  }),
  z.object({
    kind: z.literal('memory'),
    id,
    text: z.string(),
    expectedRevision: expectedRevision.optional(),
  }),
  z.object({ kind: z.literal('delete_memory'), id, expectedRevision: expectedRevision.optional() }),
  z.object({ kind: z.literal('clear'), expectedRevision: expectedRevision.optional() }),
]);
type AnyCommand = z.infer<typeof assistantCommand>;
export type AssistantCommand<Kind = AnyCommand['kind']> = Extract<AnyCommand, { kind: Kind }>;

export const assistantThreadParams = z.object({ id });

/** A conversation that is kept nowhere: it comes whole with every message. */
export const temporaryMessageRequest = z.object({
  topic,
  messages: z
    .array(
      // Comparing texts that are longer than any of hers would hold up the server.
      z.discriminatedUnion('role', [
        z.object({ role: z.literal('user'), text: z.string().max(assistantLimits.message) }),
        z.object({ role: z.literal('assistant'), text: z.string().max(assistantLimits.document) }),
      ]),
    )
    .min(1)
    .max(120),
});
export type TemporaryMessageRequest = z.infer<typeof temporaryMessageRequest>;

export type AssistantMemory = { id: string; text: string; updatedAt: string; source: 'user' };

export type AssistantAction = {
  id: string;
  kind:
    | 'save_document'
    | 'call'
    | 'article'
    | 'help'
    | 'symptoms'
    | 'period'
    | 'calendar'
    | 'partner'
    | 'records'
    | 'settings';
  label: string;
  /** The number to call. */
  phone?: string;
  articleId?: string;
  helpId?: string;
  /** Opens the records on the last whole cycle instead of on 30 days. */
  recordRange?: 'last-cycle';
  /** The prepared note. */
  text?: string;
  completed?: boolean;
};

export type AssistantSource = { id: string; title: string; articleId?: string; helpId?: string };

export type AssistantJourneyState = {
  id: AssistantJourneyId;
  version: 1;
  startedAt?: string;
  step: number;
  total: 3;
  status: 'active' | 'completed' | 'cancelled' | 'unavailable';
  /** Whether she answers by a choice or in her own words. */
  input: 'choice' | 'text';
  /** What related reading is looked up by. */
  lookup?: string;
  topic?: AssistantTopicId;
};

export type AssistantMessage = {
  id: string;
  role: 'user' | 'assistant';
  text: string;
  createdAt: string;
  kind?: 'guided' | 'limited' | 'reference' | 'ai';
  actions?: AssistantAction[];
  suggestions?: string[];
  sources?: AssistantSource[];
  journey?: AssistantJourneyState;
  feedback?: 'helpful' | 'unhelpful';
  contextUsed?: string[];
};

export type AssistantThread = {
  id: string;
  topic: AssistantTopicId;
  title: string;
  entry: 'messages' | 'today' | 'calendar' | 'article';
  articleId?: string;
  createdAt: string;
  updatedAt: string;
  revision: number;
  pinned: boolean;
  archived: boolean;
  followUpAt: string | null;
  messages: AssistantMessage[];
  /** The saved note for a visit. */
  document: string | null;
};

export type AssistantThreadSummary = Omit<AssistantThread, 'messages' | 'document'> & {
  preview: string;
  messageCount: number;
  hasDocument: boolean;
  journey?: AssistantJourneyState;
};

export type AssistantInbox = {
  revision: number;
  settings: AssistantSettings;
  memories: AssistantMemory[];
  capabilities: { storage: 'account' | 'device' | 'disabled'; journeyVersion: number };
  threads: AssistantThreadSummary[];
};

export type AssistantCommandResult = { inbox: AssistantInbox; thread?: AssistantThread };
