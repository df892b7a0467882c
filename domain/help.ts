/**
 * Holds the fixed vocabulary of the help centre: the form of an id, the sections with their titles
 * and summaries, the screens with their routes, and the reasons for poor feedback. The key types
 * are derived from the objects, so a new entry widens its type by itself. An id has 3 to 60
 * characters, begins with a lowercase letter and goes on with lowercase letters, digits or
 * hyphens.
 */
export const helpIdPattern = /^[a-z][a-z0-9-]{2,59}$/;

/** What the help centre is divided into, in its order. */
export const helpSections = {
  start: 'شروع کار با کلوا',
  tracking: 'ثبت و تقویم',
  predictions: 'پیش‌بینی و گزارش',
  assistant: 'دستیار کلوا',
  learning: 'آموزش و مقاله‌ها',
  partner: 'همراه',
  account: 'حساب و تنظیمات',
  privacy: 'حریم خصوصی و داده',
  troubleshooting: 'رفع مشکل',
} as const;
/**
 * A section added above must also get an entry in helpSummaries, whose Record type otherwise fails
 * to compile.
 */
export type HelpSection = keyof typeof helpSections;

/** The screens that a help article may explain and open, by route. */
export const helpScreens = {
  today: '/(app)/(tabs)/today',
  calendar: '/(app)/calendar',
  'log-period': '/(app)/log-period',
  symptoms: '/(app)/symptoms',
  'check-in': '/(app)/check-in',
  'sex-log': '/(app)/sex-log',
  'cycle-detail': '/(app)/cycle-detail',
  'cycle-history': '/(app)/cycle-history',
  'cycle-settings': '/(app)/cycle-settings',
  reminders: '/(app)/reminders',
  'pill-reminder': '/(app)/pill-reminder',
  'experience-mode': '/(app)/experience-mode',
  analysis: '/(app)/(tabs)/analysis',
  'doctor-report': '/(app)/doctor-report',
  pms: '/(app)/pms',
  'symptom-checker': '/(app)/symptom-checker',
  messages: '/(app)/(tabs)/messages',
  'assistant-settings': '/(app)/assistant-settings',
  insights: '/(app)/(tabs)/insights',
  bookmarks: '/(app)/bookmarks',
  'learning-path': '/(app)/(tabs)/insights',
  partner: '/(app)/partner',
  'partner-link': '/(app)/partner-link',
  profile: '/(app)/(tabs)/profile',
  settings: '/(app)/(tabs)/profile',
  'app-settings': '/(app)/app-settings',
  account: '/(app)/account',
  'health-profile': '/(app)/health-profile',
  'edit-profile': '/(app)/health-profile',
  privacy: '/(app)/privacy',
  'app-lock': '/(app)/app-lock',
  'data-rights': '/(app)/data-rights',
  'data-export': '/(app)/data-export',
  'delete-health-data': '/(app)/delete-health-data',
  'support-home': '/(app)/support-home',
  'support-new': '/(app)/support-new',
  faq: '/(app)/faq',
} as const;
/**
 * Work with the key, not the route: several keys share one, such as settings and profile, so a
 * route doesn't lead back to a single key. Renaming a key breaks whatever refers to it by name,
 * while its route can change freely.
 */
export type HelpScreen = keyof typeof helpScreens;

/** What each section is about, under its title. */
export const helpSummaries: Record<HelpSection, string> = {
  start: 'قدم‌های اول و آشنایی با صفحه‌ها',
  tracking: 'پریود، علائم، حال روز و ویرایش ثبت‌ها',
  predictions: 'تخمین‌ها از کجا می‌آیند و گزارش چه نشان می‌دهد',
  assistant: 'پرسیدن سؤال، تاریخچه و تنظیمات گفت‌وگو',
  learning: 'جست‌وجو، ذخیره و مسیرهای آموزشی',
  partner: 'دعوت، انتخاب اطلاعات و قطع اتصال',
  account: 'ورود، پروفایل، تم و یادآورها',
  privacy: 'چه چیزی ذخیره می‌شود و چه کسی می‌بیند',
  troubleshooting: 'وقتی چیزی درست کار نمی‌کند',
};

/** Why an article did not help. */
export const feedbackReasons = {
  unclear: 'متن روشن نبود',
  not_my_question: 'جواب سؤالم نبود',
  outdated: 'با چیزی که در اپ می‌بینم فرق دارد',
  did_not_work: 'انجامش دادم ولی درست نشد',
} as const;
/**
 * The keys are the stable part; the texts beside them can be reworded without changing this type.
 */
export type FeedbackReason = keyof typeof feedbackReasons;
