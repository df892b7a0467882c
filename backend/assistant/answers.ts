import type { AssistantJourneyState, AssistantSource } from 'domain/api/assistant';
import { assistantJourneys } from 'domain/assistant/journeys';
import type { Article } from '../content/articles';
import { evidenceOf, rankEvidence, searchWords } from './evidence';
import { action, type Conversation, herMessages, type Reply } from './reply';
import { prepareNote, scriptedReply } from './scriptedReply';

export type Answer = (text: string, conversation: Conversation) => Reply;

const urgentHelp = 'اگر به کمک فوری نیاز داری، از خدمات فوریت‌های محل زندگی‌ات کمک بگیر.';

const limitedReply: Reply = {
  role: 'assistant',
  kind: 'limited',
  text: `برای این پرسش هنوز پاسخ شخصیِ تأییدشده در دسترس نیست. می‌توانی علائمت را ثبت کنی یا از گفته‌هایت یادداشت ویزیت بسازی. ${urgentHelp}`,
  actions: [action('symptoms', 'ثبت علائم')],
  suggestions: [prepareNote],
  sources: [],
};

/** Answers by what was written in advance, else by what the library says. */
export function createAnswers(articles: Article[]): Answer {
  const candidates = articles.map(evidenceOf);

  function readingOn({ id, lookup = '', topic = 'general' }: AssistantJourneyState) {
    const subjects = assistantJourneys.find((journey) => journey.id === id)?.contentTopics;
    const onSubject = candidates.filter(({ article }) =>
      subjects?.some((subject) => article.topics?.includes(subject)),
    );
    return rankEvidence(onSubject, searchWords(lookup), topic);
  }

  return (text, conversation) => {
    const { topic, articleId } = conversation;
    const lastQuestion = herMessages(conversation).at(-1)?.text;
    const found = rankEvidence(candidates, searchWords(text, lastQuestion), topic);
    const scripted = scriptedReply(text, conversation, { isAboutHealth: found.length > 0 });
    if (!scripted) {
      // A conversation that started at an article is about it.
      const own = articles.filter(({ id }) => id === articleId);
      return libraryReply(own.length > 0 ? own : found);
    }
    const { journey } = scripted;
    if (!journey?.lookup || journey.status !== 'active') return scripted;
    return { ...scripted, sources: readingOn(journey).map(asSource) };
  };
}

const asSource = ({ id, title }: Article): AssistantSource => ({
  id,
  title,
  articleId: id,
});

/** Says what the nearest article says. Only a reviewed one may be called a reference. */
function libraryReply(reading: Article[]): Reply {
  const [nearest] = reading;
  if (!nearest) return limitedReply;
  const isReviewed = nearest.reviewStatus === 'reviewed';
  const advice = [
    'متن کامل را از منبع زیر بخوان.',
    isReviewed ? '' : 'این مطلب هنوز بازبینی پزشکی نشده است.',
    urgentHelp,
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
