/*
 * Lists the slides of the intro with their texts; the order and length of the list set the order
 * and number of pages.
 */
import type { Palette } from '@/core/design/palettes';

/**
 * The id also picks the picture in IntroArt and is the React key of the page, so no two slides may
 * share one.
 */
export type IntroSlide = {
  /** Names the slide's picture and its glow. */
  id: keyof Palette['intro']['glow'];
  eyebrow: string;
  title: string;
  text: string;
  /**
   * Optional, but always a pair when given: the first text goes with the padlock, the second with
   * the check. Only the privacy slide has them.
   */
  badges?: readonly [padlock: string, check: string];
};

/** In page order, from right to left. */
export const introSlides: readonly IntroSlide[] = [
  {
    id: 'cycle',
    eyebrow: 'تقویم شخصی',
    title: 'چرخه‌ات را با ثبت‌های خودت مرور کن',
    text: 'اگر مایل باشی، شروع پریودت را ثبت کن تا روزهای خون‌ریزی و تاریخ‌های تخمینی بعدی روی تقویم شمسی کنار هم دیده شوند.',
  },
  {
    id: 'privacy',
    eyebrow: 'حریم خصوصی',
    title: 'داده‌هایت را آگاهانه مدیریت کن',
    text: 'از تنظیمات حریم خصوصی می‌توانی ببینی چه داده‌هایی در حسابت نگه‌داری می‌شوند و برای دریافت یا پاک‌کردنشان اقدام کنی.',
    badges: ['مدیریت از تنظیمات', 'درخواست اطلاعات و حذف داده'],
  },
  {
    id: 'log',
    eyebrow: 'ثبت روزانه',
    title: 'ثبت روزانه، با جزئیات دلخواهت',
    text: 'هر زمان خواستی، علائم، خلق، خواب و فعالیت را ثبت کن تا الگوهای شخصی‌ات را در طول زمان مرور کنی.',
  },
  {
    id: 'insight',
    eyebrow: 'بینش روزانه',
    title: 'توضیح‌های کوتاه برای شناخت بهتر بدن',
    text: 'مطالب مربوط به چرخه و سلامت را مرور کن. این مطالب آموزشی‌اند و تشخیص پزشکی نمی‌دهند.',
  },
];
