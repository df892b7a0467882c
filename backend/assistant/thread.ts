/*
 * Computes what a command makes of a conversation, as plain functions from one thread to the next;
 * storing is left to the caller. `changeThread` hands the command to the function for its kind
 * and, if that returns a different object, sets the next revision and the time of change. Failed
 * checks throw before anything is returned, so the thread passed in stays as it was. `asMessage`
 * and `summaryOf` also serve other callers: the first turns a reply into a message, the second
 * shortens a thread for lists.
 */
import { randomUUID } from 'node:crypto';
import type {
  AssistantCommand,
  AssistantMessage,
  AssistantThread,
  AssistantThreadSummary,
} from 'domain/api/assistant';
import { assistantLimits } from 'domain/assistant';
import { assistantJourneys } from 'domain/assistant/journeys';
import { topicById } from 'domain/assistant/topics';
import { ApiError, conflict } from '../http/errors';
import type { Answer } from './answers';
import { type AssistantRecord, checkedText, mustConsent } from './record';

type ThreadCommand = AssistantCommand<'send' | 'thread' | 'feedback' | 'save_document'>;

/**
 * In UTF-16 units, so an emoji can straddle the cut. Its first half would then stand at index 99,
 * and `startOf` drops it, leaving 99.
 */
const PREVIEW = 100;

/** Without the half of a character at the cut. */
const startOf = (text: string) => text.slice(0, PREVIEW).replace(/[\ud800-\udbff]$/, '');

export function newThread(
  { id, topic, entry, articleId }: AssistantCommand<'create'>,
  now: Date,
): AssistantThread {
  return {
    id,
    topic,
    title: topicById(topic).title,
    entry,
    articleId,
    createdAt: now.toISOString(),
    updatedAt: now.toISOString(),
    revision: 0,
    pinned: false,
    archived: false,
    followUpAt: null,
    messages: [],
    document: null,
  };
}

/** As lists show it. */
export function summaryOf({
  messages,
  document,
  ...thread
}: AssistantThread): AssistantThreadSummary {
  // A thread without messages shows its topic's description. The journey is that of the latest
  // message that has one, even if later messages have none.
  return {
    ...thread,
    preview: startOf(messages.at(-1)?.text ?? topicById(thread.topic).description),
    messageCount: messages.length,
    hasDocument: document !== null,
    journey: messages.findLast(({ journey }) => journey)?.journey,
  };
}

type Circumstances = { record: AssistantRecord; answer: Answer; now: Date };

/** The thread itself when there is nothing to change. */
export function changeThread(
  thread: AssistantThread,
  command: ThreadCommand,
  circumstances: Circumstances,
): AssistantThread {
  const { now } = circumstances;
  const changed = change(thread, command, circumstances);
  // Compared by identity: a function that returned an equal copy would still raise the revision.
  if (changed === thread) return thread;
  return { ...changed, revision: thread.revision + 1, updatedAt: now.toISOString() };
}

function change(
  thread: AssistantThread,
  command: ThreadCommand,
  circumstances: Circumstances,
): AssistantThread {
  switch (command.kind) {
    case 'send':
      return send(thread, command, circumstances);
    case 'thread':
      return rearrange(thread, command, circumstances.now);
    case 'feedback':
      // Feedback carries no revision check, so it also lands on a thread that has changed since.
      return changeMessage(thread, command.messageId, (message) => ({
        ...message,
        feedback: command.feedback,
      }));
    case 'save_document':
      return saveDocument(thread, command);
  }
}

function send(
  thread: AssistantThread,
  { id, text, expectedRevision }: AssistantCommand<'send'>,
  { record, answer, now }: Circumstances,
): AssistantThread {
  const said = checkedText(text, assistantLimits.message, 'INVALID_MESSAGE');
  // A phone that missed the reply sends the same message again.
  const sent = thread.messages.find((message) => message.id === id);
  // This has to come before the revision check. A message sent at revision 3 leaves the thread at
  // 4, and its repetition still expects 3; it would conflict instead of finding its reply. The
  // text is compared trimmed, as it was stored.
  if (sent?.text === said) return thread;
  // The same id with another text is no repetition, and must not pass for one.
  if (sent) throw new ApiError(409, 'IDEMPOTENCY_CONFLICT');
  mustConsent(record);
  if (expectedRevision !== thread.revision) throw conflict();
  if (thread.messages.length >= assistantLimits.messages)
    throw new ApiError(409, 'ASSISTANT_MESSAGE_LIMIT');

  const createdAt = now.toISOString();
  // `thread` doesn't contain the new message yet; the answer gets that as its text.
  const reply = asMessage(answer(said, thread), now);
  const journey = assistantJourneys.find((candidate) => candidate.id === reply.journey?.id);
  const isFirst = thread.messages.length === 0;
  // The first reply can name the thread after the journey it opens; later ones leave the title
  // alone. Writing to an archived thread brings it back.
  return {
    ...thread,
    title: (isFirst && journey?.title) || thread.title,
    archived: false,
    messages: [...thread.messages, { id, text: said, role: 'user', createdAt }, reply],
  };
}

/** A journey that this reply opens begins with it. */
export function asMessage(reply: ReturnType<Answer>, now: Date): AssistantMessage {
  const createdAt = now.toISOString();
  const { journey } = reply;
  // `startedAt` is kept when the reply carries one, so a journey that goes on doesn't start anew
  // with each answer.
  return {
    id: randomUUID(),
    createdAt,
    ...reply,
    ...(journey && { journey: { ...journey, startedAt: journey.startedAt ?? createdAt } }),
  };
}

function rearrange(
  thread: AssistantThread,
  { expectedRevision, title, pinned, archived, followUpAt }: AssistantCommand<'thread'>,
  now: Date,
): AssistantThread {
  if (expectedRevision !== thread.revision) throw conflict();
  // What the command leaves out stays. For `followUpAt`, `undefined` means unchanged while `null`
  // removes the date, so `??` would not do there.
  return {
    ...thread,
    title:
      title === undefined
        ? thread.title
        : checkedText(title, assistantLimits.title, 'INVALID_TITLE'),
    pinned: pinned ?? thread.pinned,
    archived: archived ?? thread.archived,
    followUpAt: followUpAt === undefined ? thread.followUpAt : checkedFollowUp(followUpAt, now),
  };
}

function checkedFollowUp(followUpAt: string | null, now: Date): string | null {
  if (followUpAt === null) return null;
  const moment = Date.parse(followUpAt);
  // Written as a negation because an unreadable date parses to NaN, for which `moment <=
  // now.getTime()` would be false and let it through. The present moment itself is refused too.
  if (!(moment > now.getTime())) throw new ApiError(400, 'INVALID_FOLLOWUP');
  // Stored in UTC whatever offset was given: 10:00+02:00 becomes 08:00Z.
  return new Date(moment).toISOString();
}

function saveDocument(
  thread: AssistantThread,
  { messageId, actionId, text }: AssistantCommand<'save_document'>,
): AssistantThread {
  // Actions made by `action` have their kind as id unless given another, so the same id can recur
  // in other messages. That is why the message is looked up first.
  const isMeant = ({ id, kind }: { id: string; kind: string }) =>
    id === actionId && kind === 'save_document';
  const holder = thread.messages.find(({ id }) => id === messageId);
  if (!holder?.actions?.some(isMeant)) throw new ApiError(404, 'ASSISTANT_ACTION_NOT_FOUND');
  // The text comes from the command and not from the action, so what she edited is what is kept.
  // Saving again replaces the document.
  const document = checkedText(text, assistantLimits.document, 'INVALID_DOCUMENT');
  const saved = changeMessage(thread, messageId, (message) => ({
    ...message,
    actions: message.actions?.map((action) =>
      isMeant(action) ? { ...action, completed: true } : action,
    ),
  }));
  return { ...saved, document };
}

function changeMessage(
  thread: AssistantThread,
  id: string,
  edit: (message: AssistantMessage) => AssistantMessage,
): AssistantThread {
  // The role counts as well: the id of one of her own messages ends in the 404 below.
  const isMeant = (message: AssistantMessage) => message.id === id && message.role === 'assistant';
  if (!thread.messages.some(isMeant)) throw new ApiError(404, 'ASSISTANT_MESSAGE_NOT_FOUND');
  return {
    ...thread,
    messages: thread.messages.map((message) => (isMeant(message) ? edit(message) : message)),
  };
}
