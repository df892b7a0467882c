import { type AssistantTopicId, assistantTopicIds } from '../assistant';

type Topic = {
  title: string;
  description: string;
  /** What she may want to say first. */
  prompts: string[];
};

const topics: Record<AssistantTopicId, Topic> = {
  general: {
    title: 'از کلوا بپرس',
    description: 'پرسشت را با زبان خودت بنویس',
    prompts: ['چه کارهایی می‌توانی انجام بدهی؟', 'چطور علائمم را ثبت کنم؟'],
  },
  cycle: {
    title: 'چرخه من',
    description: 'تقویم، ثبت پریود و پیش‌بینی تخمینی',
    prompts: ['تقویمم را باز کن', 'می‌خواهم پریودم را ثبت کنم'],
  },
  symptoms: {
    title: 'علائم و بدن',
    description: 'ثبت علامت و پیدا کردن مطلب مرتبط',
    prompts: ['می‌خواهم علائمم را ثبت کنم', 'برای ویزیت یادداشت آماده کنیم'],
  },
  ttc: {
    title: 'اقدام به بارداری',
    description: 'پرسش‌ها و موضوع‌هایی که انتخاب می‌کنی',
    prompts: ['درباره اقدام به بارداری بخوانم', 'برای ویزیت یادداشت آماده کنیم'],
  },
  pregnancy: {
    title: 'بارداری',
    description: 'گفت‌وگو درباره موضوع انتخابی تو',
    prompts: ['درباره بارداری بخوانم', 'برای ویزیت یادداشت آماده کنیم'],
  },
  perimenopause: {
    title: 'پیش‌یائسگی',
    description: 'پرسش درباره این مرحله از زندگی',
    prompts: ['درباره پیش‌یائسگی بخوانم', 'می‌خواهم علائمم را ثبت کنم'],
  },
  relationship: {
    title: 'رابطه و همراهی',
    description: 'حریم خصوصی و اطلاعات قابل اشتراک',
    prompts: ['چه چیزی با همراهم به اشتراک می‌رود؟', 'درباره رابطه بخوانم'],
  },
  wellbeing: {
    title: 'حال و احساس',
    description: 'موضوعی که مایلی درباره‌اش صحبت کنی',
    prompts: ['برای ویزیت یادداشت آماده کنیم', 'می‌خواهم علائمم را ثبت کنم'],
  },
  sleep: {
    title: 'خواب',
    description: 'ثبت تجربه و پیدا کردن مطلب مرتبط',
    prompts: ['درباره خواب بخوانم', 'می‌خواهم علائمم را ثبت کنم'],
  },
  visit: {
    title: 'آماده‌شدن برای ویزیت',
    description: 'ساخت یادداشتی از گفته‌های خودت',
    prompts: ['برای ویزیت یادداشت آماده کنیم'],
  },
  app: {
    title: 'راهنمای کلوا',
    description: 'ثبت، تنظیمات و استفاده از برنامه',
    prompts: [
      'چه کارهایی می‌توانی انجام بدهی؟',
      'چطور علائمم را ثبت کنم؟',
      'چه چیزی با همراهم به اشتراک می‌رود؟',
    ],
  },
};

export type AssistantTopic = Topic & { id: AssistantTopicId };

const entryOf = (id: AssistantTopicId): AssistantTopic => ({ id, ...topics[id] });

export const assistantTopics = assistantTopicIds.map(entryOf);

/** An address can name any topic; what isn't one is a general question. */
export const topicById = (id: string | undefined): AssistantTopic =>
  assistantTopics.find((topic) => topic.id === id) ?? entryOf('general');
