import { type AssistantJourneyId, type AssistantTopicId, assistantJourneyIds } from '../assistant';
import type { ContentTopic } from '../contentTopics';

type Journey = {
  title: string;
  topic: AssistantTopicId;
  /** What related reading is looked up by; only journeys about a subject to read on have it. */
  query?: string;
  /** It is offered for symptoms of these subjects, and leads to their articles in this order. */
  contentTopics?: ContentTopic[];
};

const journeys: Record<AssistantJourneyId, Journey> = {
  'cycle-review': { title: 'مرور چرخهٔ من', topic: 'cycle' },
  'symptom-log': { title: 'ثبت علائم، قدم به قدم', topic: 'symptoms' },
  'visit-notes': { title: 'سؤال‌هایم برای پزشک', topic: 'visit' },
  'app-guide': { title: 'کار با کلوا', topic: 'app' },
  'period-pain': {
    title: 'دربارهٔ درد پریود',
    topic: 'symptoms',
    query: 'درد پریود',
    contentTopics: ['period-pain'],
  },
  'missed-period': {
    title: 'دربارهٔ دیرکرد پریود',
    topic: 'cycle',
    query: 'دیرکرد پریود',
    contentTopics: ['missed-period', 'pregnancy-test'],
  },
  pms: {
    title: 'روزهای پیش از پریود',
    topic: 'cycle',
    query: 'پیش از پریود',
    contentTopics: ['pms'],
  },
  sleep: { title: 'خواب و استراحت', topic: 'sleep', query: 'خواب', contentTopics: ['sleep'] },
  wellbeing: {
    title: 'حال و احساس این روزها',
    topic: 'wellbeing',
    query: 'استرس اضطراب',
    contentTopics: ['stress', 'anxiety', 'mental-health'],
  },
  discharge: {
    title: 'دربارهٔ ترشحات',
    topic: 'symptoms',
    query: 'ترشحات واژن',
    contentTopics: ['vaginal-discharge'],
  },
  'sexual-health': {
    title: 'رابطه و سلامت جنسی',
    topic: 'relationship',
    query: 'رابطه جنسی',
    contentTopics: ['sexual-desire', 'sexual-health'],
  },
  ttc: {
    title: 'آشنایی با اقدام به بارداری',
    topic: 'ttc',
    query: 'اقدام بارداری',
    contentTopics: ['preconception', 'lh-test', 'pregnancy-test'],
  },
  pregnancy: {
    title: 'پرسش‌های دوران بارداری',
    topic: 'pregnancy',
    query: 'بارداری',
    contentTopics: ['pregnancy-bleeding', 'early-pregnancy', 'nausea'],
  },
};

export type AssistantJourney = Journey & { id: AssistantJourneyId; contentTopics: ContentTopic[] };

export const assistantJourneys: AssistantJourney[] = assistantJourneyIds.map((id) => ({
  id,
  contentTopics: [],
  ...journeys[id],
}));

/** What she sends to start the journey. */
export const journeyPrompt = (id: AssistantJourneyId) => `شروع گفت‌وگو: ${journeys[id].title}`;

/** The choice that leaves a journey at any step. */
export const journeyExit = 'خروج از گفت‌وگوی مرحله‌ای';
