import type { AssistantJourneyState } from 'domain/api/assistant';
import {
  type AssistantJourney,
  assistantJourneys,
  journeyExit,
  journeyPrompt,
} from 'domain/assistant/journeys';
import { answerIn, isAlarm } from 'domain/assistant/urgent/answer';
import { levelLetters } from 'domain/content';
import { endJourney, journeyStep } from './journeySteps';
import { type Conversation, guided, type Reply } from './reply';

const isSame = (one: string, other: string) => levelLetters(one) === levelLetters(other);

const journeysByPrompt = new Map(
  assistantJourneys.map((journey) => [levelLetters(journeyPrompt(journey.id)), journey]),
);
const journeyOpenedBy = (text: string) => journeysByPrompt.get(levelLetters(text));

const choicesAfter = (journey: AssistantJourney, answers: string[] = []): string[] =>
  answers.length === 3
    ? []
    : journeyStep(journey, answers).choices.flatMap((choice) => [
        choice,
        ...choicesAfter(journey, [...answers, choice]),
      ]);
const choices = new Set(
  [journeyExit, ...assistantJourneys.flatMap((journey) => choicesAfter(journey))].map(levelLetters),
);

/** Whether she took what a journey offers, instead of writing words of her own. */
export const isChoice = (text: string): boolean =>
  !!journeyOpenedBy(text) || choices.has(levelLetters(text));

/**
 * What she said as far as it can answer a step. What she wrote while an urgent answer stood belongs
 * to the message that had called for it; the last of it says that help is there.
 */
function saidTo({ messages }: Conversation, text: string) {
  const said: { text: string; createdAt?: string; isGrave?: boolean }[] = [];
  for (const [index, { role, text, createdAt }] of messages.entries()) {
    const last = said.at(-1);
    if (role !== 'user') continue;
    if (!last || !answerIn(messages[index - 1]))
      said.push({ text, createdAt, isGrave: isAlarm(messages[index + 1]) });
    else if (answerIn(messages[index + 1])) last.text += `\n${text}`;
  }
  return answerIn(messages.at(-1)) ? said : [...said, { text }];
}

/**
 * The next step of the journey that she is in, if any. Where she stands is nowhere stored: it
 * follows from what she has said since she opened it.
 */
export function journeyReply(text: string, conversation: Conversation): Reply | undefined {
  const said = saidTo(conversation, text);
  const start = said.findLastIndex((message) => journeyOpenedBy(message.text));
  const opening = said[start];
  const journey = opening && journeyOpenedBy(opening.text);
  if (!journey) return undefined;

  const answers: string[] = [];
  for (const message of said.slice(start + 1)) {
    const isNew = message === said.at(-1);
    const { choices, isOpen, isNote } = journeyStep(journey, answers);
    const choice = [...choices, journeyExit].find((label) => isSame(label, message.text));
    if (choice === journeyExit || choice === endJourney) {
      if (!isNew) return undefined;
      const state = stateOf(journey, answers, opening.createdAt);
      return choice === journeyExit
        ? guided('گفت‌وگوی مرحله‌ای بسته شد. می‌توانی موضوع دیگری را شروع کنی.', {
            journey: { ...state, status: 'cancelled' },
          })
        : guided('این گفت‌وگو تمام شد. هر وقت خواستی می‌توانی موضوع دیگری را شروع کنی.', {
            journey: { ...state, step: 3, status: 'completed' },
          });
    }
    if (choice || isOpen || (isNote && message.isGrave))
      answers.push(choice ?? message.text.trim());
    else if (isNew)
      return stepReply(journey, answers, opening.createdAt, [
        'برای ادامه یکی از گزینه‌های همین مرحله را انتخاب کن.',
      ]);
  }
  return stepReply(journey, answers, opening.createdAt);
}

function stepReply(
  journey: AssistantJourney,
  answers: string[],
  startedAt: string | undefined,
  before: string[] = [],
): Reply {
  const { text, choices, actions = [] } = journeyStep(journey, answers);
  return guided([...before, text].join('\n\n'), {
    actions,
    suggestions: [...choices, journeyExit],
    journey: stateOf(journey, answers, startedAt),
  });
}

function stateOf(
  journey: AssistantJourney,
  answers: string[],
  startedAt: string | undefined,
): AssistantJourneyState {
  const { isOpen, isReading } = journeyStep(journey, answers);
  return {
    id: journey.id,
    version: 1,
    startedAt,
    step: Math.min(answers.length + 1, 3),
    total: 3,
    status: 'active',
    input: isOpen ? 'text' : 'choice',
    ...(isReading && { lookup: journey.query, topic: journey.topic }),
  };
}
