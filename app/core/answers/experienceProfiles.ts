/*
 * Holds the Persian texts for each mode, from its title to the blocks of its dashboard.
 */
import type { ExperienceMode } from 'domain/experience';

/**
 * Serves to check the texts below. The sections have to be readonly, because "as const" makes
 * readonly arrays, which a mutable array type would not accept.
 */
type ExperienceProfile = {
  title: string;
  /**
   * One sentence on what she can follow or see in the mode, addressed to her in the informal
   * singular.
   */
  description: string;
  /** Beside the assistant's entry on the mode's dashboard. */
  assistantText: string;
  /** At the foot of the mode's dashboard. */
  disclaimer: string;
  /** Blocks of the mode's dashboard, taken by position. */
  feedSections: readonly { title: string; body: string }[];
};

/**
 * "satisfies" demands a complete entry for each mode, so a mode added to ExperienceMode does not
 * compile until it has its texts, while "as const" keeps the exact strings and the length of each
 * list in the type. The order of the sections matters, since they are taken by position: moving
 * one changes which text a place on the dashboard shows. The cycle mode has no sections and the
 * other modes have three, so code that handles any mode must allow for an empty list.
 */
export const experienceProfiles = {
  cycle: {
    title: 'پیگیری چرخه',
    description: 'پریود، علائم و الگوهای چرخه را دنبال کن.',
    assistantText: 'پرسش‌هایت درباره علائم و چرخه را اینجا بپرس.',
    disclaimer: 'پیش‌بینی چرخه و تخمک‌گذاری تخمینی است و ابزار جلوگیری از بارداری نیست.',
    feedSections: [],
  },
  ttc: {
    title: 'اقدام به بارداری',
    description: 'پنجره باروری و ثبت‌های مرتبط با باروری را ببین.',
    assistantText: 'درباره تخمک‌گذاری، تست‌ها و آمادگی پیش از بارداری سؤال بپرس.',
    disclaimer:
      'پنجره باروری فقط یک تخمین است؛ برای تصمیم درمانی یا نگرانی درباره باروری با پزشک مشورت کن.',
    feedSections: [
      { title: 'تمرکز امروز', body: 'ثبت‌های کوتاه امروز، روند این چرخه را کامل‌تر می‌کنند.' },
      {
        title: 'آمادگی پیش از بارداری',
        body: 'راهنمای عمومی برای گفت‌وگو با پزشک و مراقبت از خود.',
      },
      { title: 'روند چرخه', body: 'تاریخ‌ها و نشانه‌ها کنار هم نمایش داده می‌شوند.' },
    ],
  },
  pregnancy: {
    title: 'پیگیری بارداری',
    description: 'رشد هفتگی، علائم و قرارهای مراقبتی را دنبال کن.',
    assistantText: 'پرسش‌های عمومی درباره تغییرات بدن و مراقبت‌های بارداری را اینجا بپرس.',
    disclaimer:
      'این بخش جایگزین مراقبت دوران بارداری نیست. در علائم هشدار یا وضعیت فوری با پزشک یا اورژانس تماس بگیر.',
    feedSections: [
      { title: 'شروع پیگیری', body: 'برای نمایش هفته بارداری یکی از تاریخ‌های پایه را ثبت کن.' },
      { title: 'مراقبت این هفته', body: 'چک‌لیست عمومی که با اطلاعات ثبت‌شده شخصی‌تر می‌شود.' },
      { title: 'ثبت روزانه', body: 'علائم و حال روزانه را برای مرور شخصی خودت نگه دار.' },
    ],
  },
  perimenopause: {
    title: 'پیش‌یائسگی',
    description: 'علائم، خواب و تغییرات پریود را کنار هم ببین.',
    assistantText: 'درباره علائم، تغییرات چرخه و پرسش‌های مناسب برای ویزیت راهنمایی بگیر.',
    disclaimer:
      'علائم پیش‌یائسگی می‌توانند علت‌های دیگری داشته باشند؛ این ابزار تشخیص پزشکی ارائه نمی‌کند.',
    feedSections: [
      { title: 'ثبت‌های پیشنهادی', body: 'مواردی را ثبت کن که برای شناخت روند شخصی تو مفیدترند.' },
      { title: 'چرخه و خون‌ریزی', body: 'تغییرات فاصله و شدت پریود را کنار سایر علائم ببین.' },
      { title: 'آمادگی برای ویزیت', body: 'خلاصه ثبت‌ها می‌تواند گفت‌وگو با پزشک را دقیق‌تر کند.' },
    ],
  },
} as const satisfies Record<ExperienceMode, ExperienceProfile>;
