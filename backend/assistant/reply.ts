import type { AssistantAction, AssistantMessage, AssistantThread } from 'domain/api/assistant';
import type { Maternity } from 'domain/life/stage';

/** An answer before it is stored. */
export type Reply = Omit<AssistantMessage, 'id' | 'createdAt'>;

/** What an answer can depend on; a conversation that is not kept has no times. */
export type Conversation = Pick<AssistantThread, 'topic' | 'articleId'> & {
  messages: (Pick<AssistantMessage, 'role' | 'text'> & { createdAt?: string })[];
  maternity?: Maternity;
};

export const herMessages = ({ messages }: Conversation) =>
  messages.filter(({ role }) => role === 'user');

export const guided = (text: string, parts: Partial<Reply> = {}): Reply => ({
  role: 'assistant',
  kind: 'guided',
  text,
  actions: [],
  suggestions: [],
  sources: [],
  ...parts,
});

export const action = (
  kind: AssistantAction['kind'],
  label: string,
  parts: Partial<AssistantAction> = {},
): AssistantAction => ({ id: kind, kind, label, ...parts });
