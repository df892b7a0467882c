import type { AssistantSource } from 'domain/api/assistant';
import type { ReadingEntry } from 'domain/api/content';
import type { HelpArticle } from 'domain/api/help';
import type { AssistantTopicId } from 'domain/assistant';
import { type AssistantJourney, assistantJourneys } from 'domain/assistant/journeys';
import { topicById } from 'domain/assistant/topics';
import { isOverdue, whatCannotWait } from 'domain/assistant/urgent/advice';
import { answerIn, maternityIn, soundsGrave, urgentReply } from 'domain/assistant/urgent/answer';
import { tellingWords } from 'domain/named';
import type { Article } from '../content/articles';
import { createSearch, searchedArticle } from '../content/search';
import { action, type Conversation, guided, herMessages, type Reply } from './reply';
import {
  afterUrgentReply,
  besideStep,
  isForeseen,
  keptForNote,
  prepareNote,
  scriptedReply,
} from './scriptedReply';

type Guide = Omit<HelpArticle, 'body'>;
type Reading = ReadingEntry | Guide;
const isHelp = (entry: Reading): entry is Guide => 'sectionId' in entry;

const searchedGuide = ({ body, ...entry }: HelpArticle) => ({
  entry,
  body,
  names: [entry.title, ...entry.keywords],
  asked: [],
});

/** A short question with one of these in it and no subject goes on with what she asked before. */
const followUp = /بیشتر|توضیح|یعنی|چطور|چرا|همین|اون|این/;

export type Answer = (text: string, conversation: Conversation) => Reply;

const limitedReply: Reply = {
  role: 'assistant',
  kind: 'limited',
  text: 'برای این پرسش هنوز پاسخ شخصیِ تأییدشده در دسترس نیست. می‌توانی علائمت را ثبت کنی یا از گفته‌هایت یادداشت ویزیت بسازی. اگر به کمک فوری نیاز داری، از خدمات فوریت‌های محل زندگی‌ات کمک بگیر.',
  actions: [action('symptoms', 'ثبت علائم')],
  suggestions: [prepareNote],
  sources: [],
};

/** Answers by what was written in advance, else by what the library says. */
export function createAnswers(articles: Article[], help: HelpArticle[]): Answer {
  // Only a question needs it, not the start of the back end.
  let search: ReturnType<typeof createSearch<Reading>> | undefined;

  /**
   * What she names. A stray word is no reason to show anything: “how are you today” would be
   * answered with an illness. The app has its words for much that hurts, so one is too few for help,
   * unless she says nothing else and the library is silent.
   */
  function findNamed(question: string, topic: AssistantTopicId): Reading[] {
    search ??= createSearch<Reading>([
      ...articles.map(searchedArticle),
      ...help.map(searchedGuide),
    ]);
    const found = search(question);
    const isOfApp =
      topic === 'app' ||
      (tellingWords(question).length === 1 && found.every(({ entry }) => isHelp(entry)));
    return found
      .filter(({ entry, named }) => named > (isHelp(entry) && !isOfApp ? 1 : 0))
      .map(({ entry }) => entry);
  }

  /** In the order of the journey's subjects. */
  const readingOn = (journey: AssistantJourney | undefined): Article[] => {
    const found = journey?.contentTopics.flatMap((subject) =>
      articles.filter(({ topics }) => topics?.includes(subject)),
    );
    return [...new Set(found)].slice(0, 3);
  };

  function withReading(reply: Reply): Reply {
    const { journey } = reply;
    if (!journey?.lookup || journey.status !== 'active') return reply;
    const reading = readingOn(assistantJourneys.find(({ id }) => id === journey.id));
    return { ...reply, sources: reading.map(asSource) };
  }

  function foundReply(text: string, conversation: Conversation): Reply {
    const { topic, articleId } = conversation;
    if (topic === 'visit') return keptForNote;
    // «درباره بارداری بخوانم» names no single subject.
    const offered = assistantJourneys.findLast((journey) => journey.topic === topic);
    if (offered && topicById(topic).prompts.includes(text)) return libraryReply(readingOn(offered));

    const last = herMessages(conversation).at(-1)?.text ?? '';
    const goesOn = followUp.test(text) && tellingWords(text).length <= 2;
    const alone = findNamed(text, topic);
    const found = alone.length === 0 && goesOn ? findNamed(`${last} ${text}`, topic) : alone;
    const guides = found.filter(isHelp);
    if (guides.length > 0 && (topic === 'app' || guides[0] === found[0])) return helpReply(guides);
    // A conversation that started at an article is about it.
    const own = articles.filter(({ id }) => id === articleId);
    return libraryReply(
      own.length > 0 ? own : found.flatMap((entry) => (isHelp(entry) ? [] : [entry])),
    );
  }

  return (text, conversation) => {
    const { messages } = conversation;
    const urgent = urgentReply(text, conversation);
    if (urgent?.actions?.length) return urgent;
    if (urgent) return withStep(besideStep(urgent, text, conversation), text, conversation);
    const settled = answerIn(messages.at(-1));
    if (settled) return afterUrgentReply(text, settled, conversation);

    const scripted = scriptedReply(text, conversation);
    const reply = scripted ? withReading(scripted) : foundReply(text, conversation);
    return scripted && isForeseen(text) ? reply : withStep(reply, text, conversation);
  };
}

/** Adds what can't wait, and the step to take then; first of all where she may need it now. */
function withStep(reply: Reply, text: string, conversation: Conversation): Reply {
  const { topic, messages } = conversation;
  const said = [...messages, { role: 'user' as const, text }];
  const maternity = maternityIn({ ...conversation, messages: said });
  // Whoever asks how to end what she shares may be afraid.
  const isShared = reply.actions?.some(({ kind }) => kind === 'partner');
  const step = whatCannotWait(isShared ? 'relationship' : topic, maternity);
  const isFirst = isOverdue(maternity) || (topic !== 'app' && soundsGrave(text));
  const parts = isFirst ? [step, reply.text] : [reply.text, step];
  return { ...reply, text: parts.join('\n\n') };
}

const asSource = ({ id, title }: ReadingEntry): AssistantSource => ({
  id,
  title,
  articleId: id,
});

/** Says what the nearest help article says. */
const helpReply = (reading: Guide[]): Reply =>
  guided(
    [
      `نزدیک‌ترین راهنما به پرسشت «${reading[0]?.title}» است:`,
      reading[0]?.summary,
      'متن کامل را از منبع زیر بخوان.',
    ].join('\n\n'),
    { sources: reading.slice(0, 3).map(({ id, title }) => ({ id, title, helpId: id })) },
  );

/** Says what the nearest article says. Only a reviewed one may be called a reference. */
function libraryReply(reading: ReadingEntry[]): Reply {
  const [nearest] = reading;
  if (!nearest) return limitedReply;
  const isReviewed = nearest.reviewStatus === 'reviewed';
  const advice = [
    'متن کامل را از منبع زیر بخوان.',
    isReviewed ? '' : 'این مطلب هنوز بازبینی پزشکی نشده است.',
  ];
  return {
    ...limitedReply,
    kind: isReviewed ? 'reference' : 'limited',
    text: [
      `نزدیک‌ترین مطلب کتابخانه به پرسشت «${nearest.title}» است:`,
      nearest.summary,
      advice.filter(Boolean).join(' '),
    ].join('\n\n'),
    sources: reading.slice(0, 3).map(asSource),
  };
}
