import type { AssistantThread } from 'domain/api/assistant';

/** A note for her visit, as it is opened to be edited. */
export type VisitNote = {
  /** The answer that proposed it, and the action there that saves it. */
  messageId: string;
  actionId: string;
  text: string;
  saved: boolean;
};

/** The note that the conversation keeps, under the action that saved it last. */
export function savedNote({ messages, document }: AssistantThread): VisitNote | undefined {
  if (!document) return undefined;
  const [last] = messages
    .flatMap(({ id: messageId, actions = [] }) =>
      actions
        .filter(({ kind, completed }) => kind === 'save_document' && completed)
        .map(({ id: actionId }) => ({ messageId, actionId })),
    )
    .slice(-1);
  return last && { ...last, text: document, saved: true };
}
