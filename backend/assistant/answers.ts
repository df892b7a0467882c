import type { AssistantJourneyState, AssistantSource } from 'domain/api/assistant';
import type { HelpArticle } from 'domain/api/help';
import type { AssistantTopicId } from 'domain/assistant';
import { assistantJourneys } from 'domain/assistant/journeys';
import { urgentReply } from 'domain/assistant/urgent/answer';
import type { Article } from '../content/articles';
import { evidenceOf, helpEvidenceOf, rankEvidence, searchWords } from './evidence';
import { action, type Conversation, guided, herMessages, type Reply } from './reply';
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
export function createAnswers(articles: Article[], help: HelpArticle[]): Answer {
  const candidates = articles.map(evidenceOf);
  const helpCandidates = help.map(helpEvidenceOf);

  function readingOn({ id, lookup = '', topic = 'general' }: AssistantJourneyState) {
    const subjects = assistantJourneys.find((journey) => journey.id === id)?.contentTopics;
    const onSubject = candidates.filter(({ article }) =>
      subjects?.some((subject) => article.topics?.includes(subject)),
    );
    return rankEvidence(onSubject, searchWords(lookup), topic);
  }

  /** Elsewhere than in the app's own topic, only a question that fits the help better than the library. */
  function guideTo(words: string[], topic: AssistantTopicId): HelpArticle[] {
    if (topic === 'app') return rankEvidence(helpCandidates, words, topic);
    const isOfLibrary = rankEvidence(candidates, words, topic, 2).length > 0;
    return isOfLibrary ? [] : rankEvidence(helpCandidates, words, topic, 2);
  }

  return (text, conversation) => {
    const { topic, articleId, maternity } = conversation;
    const earlier = herMessages(conversation).map((message) => message.text);
    const urgent = urgentReply(text, { topic, earlier, maternity });
    if (urgent) return urgent;

    const words = searchWords(text, earlier.at(-1));
    const found = rankEvidence(candidates, words, topic);
    const scripted = scriptedReply(text, conversation, { isAboutHealth: found.length > 0 });
    if (!scripted) {
      // A conversation that started at an article is about it.
      const own = articles.filter(({ id }) => id === articleId);
      if (own.length > 0) return libraryReply(own);
      const guide = guideTo(words, topic);
      return guide.length > 0 ? helpReply(guide) : libraryReply(found);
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
