import { toEnglishDigits } from './digits';

/** What she can let her companion see, in the order of the choices. */
export const partnerScopes = {
  cycle: {
    title: 'روز چرخه و بازه پریود',
    detail: 'روز چرخه و شروع تخمینی پریود؛ بدون اطلاعات باروری',
  },
  fertility: {
    title: 'روزهای باروری',
    detail: 'تخمین روز تخمک‌گذاری و بازهٔ باروری، همراه با حالت چرخه یا اقدام',
  },
  pregnancy: {
    title: 'بارداری',
    detail:
      'حالت بارداری، هفته و روز بارداری و موعد تخمینی زایمان. با شروع هر بارداری خاموش است، تا خودت خبر بدهی.',
  },
  wellbeing: {
    title: 'حال و انرژی',
    detail: 'فقط حال و انرژی‌ای که برای همراه انتخاب می‌کنی',
  },
  support: { title: 'پیشنهاد روزانه', detail: 'پیشنهاد عمومی برای همراهی بهتر' },
} as const;
export type PartnerScope = keyof typeof partnerScopes;
export const partnerScopeIds = Object.keys(partnerScopes) as PartnerScope[];

/** What no companion ever sees. */
export const partnerPrivateItems = [
  'علائم و یادداشت‌های خصوصی',
  'ثبت رابطه و میل جنسی',
  'پیام‌ها و گفت‌وگوها',
  'نتیجهٔ تست‌ها و ثبت‌های روزانه',
];

/** Chosen for the companion alone, never taken from what she logs. */
export const partnerWellbeing = {
  good: 'حالم خوب است',
  tired: 'خسته‌ام',
  need_space: 'کمی خلوت می‌خواهم',
  need_support: 'به همراهی نیاز دارم',
} as const;
export type PartnerWellbeing = keyof typeof partnerWellbeing;

/** The code as the back end knows it, however it was typed. */
export const normalizePartnerInvite = (text: string): string =>
  toEnglishDigits(text).replace(/[\s-]/g, '').toUpperCase();

export const validPartnerInvite = (text: string): boolean =>
  /^(\d{10}|[0-9A-F]{32})$/.test(normalizePartnerInvite(text));
