import type { AssistantSource } from 'domain/api/assistant';
import type { HelpArticle } from 'domain/api/help';
import type { AssistantTopicId } from 'domain/assistant';
import { type AssistantJourney, assistantJourneys } from 'domain/assistant/journeys';
import { topicById } from 'domain/assistant/topics';
import { isOverdue, whatCannotWait } from 'domain/assistant/urgent/advice';
import { answerIn, maternityIn, soundsGrave, urgentReply } from 'domain/assistant/urgent/answer';
import { rootsOf } from 'domain/named';
import type { Article } from '../content/articles';
import { evidenceOf, type Found, helpEvidenceOf, rankEvidence, searchWords } from './evidence';
import { action, type Conversation, guided, herMessages, type Reply } from './reply';
import {
  afterUrgentReply,
  besideStep,
  isForeseen,
  keptForNote,
  prepareNote,
  scriptedReply,
} from './scriptedReply';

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
  const library = articles.map(evidenceOf);
  const guides = help.map(helpEvidenceOf);
  const wordsOfLibrary = new Set(
    library.flatMap(({ names, mentions }) => [...names.flat(), ...mentions]),
  );

  /** In the order of the journey's subjects. */
  const readingOn = (journey: AssistantJourney | undefined): Article[] => {
    const found = journey?.contentTopics.flatMap((subject) =>
      articles.filter(({ topics }) => topics?.includes(subject)),
    );
    return [...new Set(found)].slice(0, 3);
  };

  /**
   * Elsewhere than in the app's own topic, only help that says more of her words than the library,
   * and not on the ground of single words that the library has as well, like «درد».
   */
  function guidesTo(words: string[], topic: AssistantTopicId, nearest?: Found<Article>) {
    const found = rankEvidence(guides, words, topic);
    if (topic === 'app') return found;
    return found.filter(
      ({ score, named, isSure }) =>
        score > (nearest?.score ?? 0) &&
        (isSure || !named.some((word) => rootsOf(word).some((root) => wordsOfLibrary.has(root)))),
    );
  }

  function withReading(reply: Reply): Reply {
    const { journey } = reply;
    if (!journey?.lookup || journey.status !== 'active') return reply;
    const reading = readingOn(assistantJourneys.find(({ id }) => id === journey.id));
    return { ...reply, sources: reading.map(asSource) };
  }

  function foundReply(text: string, conversation: Conversation): Reply {
    const { topic, articleId } = conversation;
    if (topic === 'visit') return keptForNote;
    const words = searchWords(text, herMessages(conversation).at(-1)?.text);
    const found = rankEvidence(library, words, topic);
    // «درباره بارداری بخوانم» names no single subject.
    if (found.length === 0 && topicById(topic).prompts.includes(text))
      return libraryReply(readingOn(assistantJourneys.findLast((one) => one.topic === topic)));
    const guide = guidesTo(words, topic, found[0]);
    if (guide.length > 0) return helpReply(guide.map(({ article }) => article));
    // A conversation that started at an article is about it.
    const own = articles.filter(({ id }) => id === articleId);
    if (own.length > 0) return libraryReply(own);
    return libraryReply(found.map(({ article }) => article));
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

const asSource = ({ id, title }: Article): AssistantSource => ({
  id,
  title,
  articleId: id,
});

/** Says what the nearest help article says. */
const helpReply = (reading: HelpArticle[]): Reply =>
  guided(
    [
      `نزدیک‌ترین راهنما به پرسشت «${reading[0]?.title}» است:`,
      reading[0]?.summary,
      'متن کامل را از منبع زیر بخوان.',
    ].join('\n\n'),
    { sources: reading.map(({ id, title }) => ({ id, title, helpId: id })) },
  );

/** Says what the nearest article says. Only a reviewed one may be called a reference. */
function libraryReply(reading: Article[]): Reply {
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
    sources: reading.map(asSource),
  };
}
