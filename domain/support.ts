import type { HelpSection } from './help';
import { fitsLength } from './lengths';

type Topic = {
  title: string;
  /** What to write, so that one answer is enough. */
  hint: string;
  /** Whose articles may hold the answer already. */
  section?: HelpSection;
};

/** What she can write to support about, in the order of the form. */
export const supportTopics = {
  login: {
    title: 'ورود و کد تأیید',
    hint: 'بگو با شماره وارد می‌شوی یا با گوگل، و چه پیامی می‌بینی.',
    section: 'account',
  },
  tracking: {
    title: 'ثبت پریود، علائم یا تقویم',
    hint: 'بگو در کدام صفحه بودی و چه چیزی را ذخیره کردی.',
    section: 'tracking',
  },
  predictions: {
    title: 'پیش‌بینی‌ها',
    hint: 'بگو کدام تخمین به نظرت درست نیست. لازم نیست تاریخ‌های دقیقت را بنویسی.',
    section: 'predictions',
  },
  assistant: {
    title: 'دستیار کلوا',
    hint: 'بگو چه اتفاقی افتاد. متن گفت‌وگوهایت را اینجا نفرست.',
    section: 'assistant',
  },
  partner: {
    title: 'همراه',
    hint: 'بگو دعوت می‌فرستی یا کد دعوت را وارد می‌کنی.',
    section: 'partner',
  },
  bug: {
    title: 'خطا یا مشکل فنی',
    hint: 'نام صفحه و قدم‌هایی را که به خطا رسید بنویس.',
    section: 'troubleshooting',
  },
  idea: { title: 'پیشنهاد', hint: 'چه چیزی کارت را راحت‌تر می‌کند؟' },
  other: { title: 'موضوع دیگر', hint: 'هر چیزی که به کارت می‌آید بنویس.' },
} as const satisfies Record<string, Topic>;
export type SupportTopic = keyof typeof supportTopics;

export const isSupportTopic = (text: string | undefined): text is SupportTopic =>
  text !== undefined && Object.hasOwn(supportTopics, text);

/** Also of a topic that a later release adds. */
export const supportTopicTitle = (topic: string): string =>
  supportTopics[isSupportTopic(topic) ? topic : 'other'].title;

export const supportLimits = {
  /** Characters of a message, without the blanks around it. */
  body: { min: 10, max: 2000 },
  /** Conversations that wait for an answer. */
  openTickets: 5,
  messages: 40,
};

export const isSupportMessage = (text: string): boolean => fitsLength(text, supportLimits.body);
