export const articleIdPattern = /^KQ\d{3}$/;
export const categoryIdPattern = /^C\d{2}$/;
export const slugPattern = /^[a-z][a-z0-9-]{1,39}$/;
/** The SHA-256 of a story picture's bytes. */
export const storyImagePattern = /^[0-9a-f]{64}$/;

export const articleStatuses = ['medical_review_required', 'reviewed'] as const;

export const storyPhases = ['period', 'fertile', 'pms', 'other'] as const;
export const storyTints = [
  'lilac',
  'apricot',
  'sand',
  'orchid',
  'plum',
  'stone',
  'sky',
  'blush',
  'mint',
] as const;
export const storyCovers = [
  'cycle',
  'fertility',
  'pregnancy',
  'perimenopause',
  'reproductive-health',
  'sleep',
  'wellbeing',
  'partner',
  'community',
  'health-assistant',
  'daily-check-in',
  'tracking',
  'symptom-checker',
  'medication-reminder',
] as const;

export const storySlideLimit = 8;
export const storyWindowLimit = 4;
export const storyTopicLimit = 6;
export const storyKickerLimit = 24;
export const storyLinkLabelLimit = 40;
export const pregnancyWeekLimits = { min: 0, max: 42 } as const;

/** A story's window says on which days it fits, counted from an anchor of the day. */
export const storyWindowRanges = {
  /** 1 on the first day of the period. */
  cycleDay: { min: 1, max: 60 },
  /** Days after ovulation; negative before it. */
  ovulation: { min: -20, max: 20 },
  /** Days after the next period's first day; negative before it. */
  nextPeriod: { min: -20, max: 0 },
  pregnancyWeek: { min: 1, max: 42 },
} as const;
type StoryWindowAnchor = keyof typeof storyWindowRanges;
export const storyWindowAnchors = Object.keys(storyWindowRanges) as StoryWindowAnchor[];

/** The screens a story may lead to, by route. */
export const storyScreens = {
  '/(app)/log-period': 'ثبت پریود',
  '/(app)/symptoms': 'ثبت علائم',
  '/(app)/check-in': 'حال امروز',
  '/(app)/sex-log': 'ثبت رابطه',
  '/(app)/calendar': 'تقویم',
  '/(app)/cycle-detail': 'جزئیات چرخه',
  '/(app)/conversation': 'گفت‌وگو با دستیار کلوا',
  '/(app)/reminders': 'یادآورها',
  '/(app)/pill-reminder': 'یادآور قرص',
  '/(app)/help': 'راهنما',
} as const;
export type StoryScreen = keyof typeof storyScreens;

export const isStoryScreen = (value: unknown): value is StoryScreen =>
  typeof value === 'string' && Object.hasOwn(storyScreens, value);

/** One form for the letters and gaps that keyboards type differently. */
export const levelLetters = (text: string): string =>
  text
    .normalize('NFKC')
    .replaceAll('\u064a', '\u06cc')
    .replaceAll('\u0643', '\u06a9')
    .replace(/(\u200c|\u200d|\s)+/g, ' ')
    .trim();

/** Levels the ways one Persian word can be typed, so that they can be compared. */
export const normalizeContent = (text: string): string =>
  levelLetters(text)
    .replace(/[\u064b-\u065f\u0670]/g, '')
    .toLowerCase();

export function readingMinutes(text: string): number {
  const words = text.split(/\s+/).filter(Boolean).length;
  return Math.max(1, Math.round(words / 200));
}
