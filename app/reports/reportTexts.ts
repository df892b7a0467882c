/*
 * Holds the wording of the reports: the chapters and doctor's card for each mode, and the reasons
 * why a cycle is left out of the averages. The tables are keyed by the types they describe, so a
 * new mode or reason does not compile until it has its text.
 */
import type { ExperienceMode } from 'domain/experience';
import type { CompletedCycle } from './figures/cycles';

type ModeTexts = {
  /** In the order of the page; the first is its top. */
  chapters: { id: string; label: string }[];
  doctor: { title: string; detail: string };
};

/**
 * The reasons alone, without the empty case that stands for a counted cycle.
 */
type LeftOut = NonNullable<CompletedCycle['leftOut']>;

const leftOutReasons: Record<LeftOut, string> = {
  user_marked_exception: 'کنار گذاشته شده',
  hormonal_method: 'روش هورمونی',
  after_birth: 'پس از زایمان',
  unusual_interval: 'فاصلهٔ غیرمعمول',
};

/**
 * The fallback serves a value that the type does not know, such as one that arrives in data at run
 * time.
 */
export const leftOutReason = (leftOut: LeftOut): string =>
  leftOutReasons[leftOut] ?? 'کنار گذاشته شده';

/** Whether a cycle is part of the averages, and if not, why. */
export const countedText = ({ leftOut }: CompletedCycle): string =>
  leftOut ? `نه، ${leftOutReason(leftOut)}` : 'بله';

/**
 * Shared by the modes whose top chapter has this label; perimenopause uses the same id with its
 * own label.
 */
const overview = { id: 'overview', label: 'نمای کلی' };

/**
 * Ids repeat between modes while labels may differ. Under pregnancy, `symptoms`, `mood` and
 * `supplements` equal the ids of the `ReportChapter`s on that page, so change both together.
 */
export const reportTexts: Record<ExperienceMode, ModeTexts> = {
  cycle: {
    chapters: [
      overview,
      { id: 'mood', label: 'حال و انرژی' },
      { id: 'symptoms', label: 'علائم' },
      { id: 'body', label: 'بدن' },
      { id: 'logging', label: 'ثبت‌ها' },
    ],
    doctor: {
      title: 'گزارش برای ویزیت پزشک',
      detail: 'خلاصهٔ ثبت‌هایت را به‌صورت متن بفرست.',
    },
  },
  ttc: {
    chapters: [
      overview,
      { id: 'signals', label: 'نشانه‌ها' },
      { id: 'compare', label: 'مقایسه' },
      { id: 'supplements', label: 'مکمل‌ها' },
      { id: 'body', label: 'بدن' },
    ],
    doctor: {
      title: 'گزارش برای ویزیت پیش از بارداری',
      detail: 'چرخه‌ها و تست‌ها را به‌صورت متن بفرست.',
    },
  },
  pregnancy: {
    chapters: [
      overview,
      { id: 'body', label: 'بدن' },
      { id: 'symptoms', label: 'علائم' },
      { id: 'mood', label: 'حال' },
      { id: 'supplements', label: 'مکمل‌ها' },
    ],
    doctor: { title: 'گزارش برای مراقبت بارداری', detail: 'برای ویزیت بعدی با پزشک یا ماما.' },
  },
  perimenopause: {
    chapters: [
      { id: 'overview', label: 'علائم' },
      { id: 'periods', label: 'پریود' },
      { id: 'body', label: 'بدن' },
    ],
    doctor: {
      title: 'گزارش برای ویزیت بعدی',
      detail: 'علائم و پریودها را کنار هم نشان بده.',
    },
  },
};
