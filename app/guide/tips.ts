import type { TourId } from './tours';

/** A short word on how a screen is used, shown until she has read it. */
export const tips = {
  symptoms: {
    title: 'بزن، دوباره بزن',
    body: 'یک بار بزنی انتخاب می‌شود و دوباره بزنی برداشته می‌شود. آخر کار دکمهٔ ذخیره را بزن.',
    helpId: 'log-symptoms',
  },
  insights: {
    title: 'با کلمه‌های خودت جست‌وجو کن',
    body: 'لازم نیست اصطلاح دقیق را بدانی. با آیکون ذخیره، مطلب به «کتابخانه من» می‌رود.',
    helpId: 'find-articles',
  },
  messages: {
    title: 'سؤالت را ساده بنویس',
    body: 'کادر پایین صفحه برای سؤال خودت است. اگر نمی‌دانی از کجا شروع کنی، «یک راه برای شروع» چند موضوع آماده دارد.',
    helpId: 'assistant-start',
  },
  analysis: {
    title: 'گزارش با ثبت‌هایت پر می‌شود',
    body: 'هر بخش خالی می‌گوید چه ثبتی لازم دارد. «گزارش برای پزشک» بالای صفحه است.',
    helpId: 'report-tab',
  },
  partner: {
    title: 'تو تعیین می‌کنی',
    body: 'همراه فقط چیزهایی را می‌بیند که روشن کنی و هر وقت بخواهی اتصال را قطع می‌کنی.',
    helpId: 'partner-sharing',
  },
} as const;

export type CoachTipId = keyof typeof tips;
/** A screen shows either a card or a tour; both count as its tip. */
export type TipId = CoachTipId | TourId;
