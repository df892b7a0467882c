import type { ExperienceMode } from './experience';
import { spotting } from './labels';

/** Any of these may be one of the warning signs of a pregnancy. */
export const pregnancyWarnings = [spotting, 'دل‌درد', 'درد شکم', 'کمردرد', 'سردرد'];

/** What to read about a logged label, by the label itself; its topics are tried in order. */
const symptomTopics: Record<string, string[]> = {
  دل‌درد: ['period-pain'],
  'درد شکم': ['period-pain', 'pelvic-pain'],
  کمردرد: ['period-pain'],
  'حساسیت سینه': ['breast-awareness', 'pms'],
  'نوسان خلق': ['pms'],
  'خارش واژن': ['vulvar-itching', 'thrush'],
  'خشکی واژن': ['vaginal-dryness'],
  گرگرفتگی: ['hot-flashes'],
  'عرق شبانه': ['hot-flashes'],
  بی‌خوابی: ['sleep'],
  [spotting]: ['spotting'],
  غیرمعمول: ['vaginal-discharge'],
  'سفید توده‌ای': ['thrush', 'vaginal-discharge'],
  خاکستری: ['bacterial-vaginosis', 'vaginal-discharge'],
  نگران: ['anxiety'],
  عصبی: ['anxiety'],
  استرس: ['stress', 'anxiety'],
  غمگین: ['mental-health'],
  افسرده: ['mental-health'],
  'میل کم': ['sexual-desire'],
  'رابطه بدون محافظت': ['emergency-contraception'],
  'دیرکرد پریود': ['missed-period', 'pregnancy-test'],
  'تست تخمک‌گذاری مثبت': ['lh-test'],
  'تست تخمک‌گذاری منفی': ['lh-test'],
  مثبت: ['early-pregnancy'],
  'خط کم‌رنگ': ['pregnancy-test'],
  سردرد: ['headache'],
  جوش: ['acne'],
  خستگی: ['fatigue'],
  'هوس غذایی': ['food-cravings'],
  'درد مفصل': ['joint-pain'],
  مه‌مغزی: ['brain-fog'],
  سرگیجه: ['dizziness'],
  نفخ: ['bloating'],
  یبوست: ['digestion'],
  اسهال: ['digestion'],
  سوءهاضمه: ['digestion'],
  'اشتهای کم': ['food-cravings', 'nutrition'],
  'سفیده تخم‌مرغی': ['cervical-mucus', 'ovulation'],
  چسبناک: ['cervical-mucus'],
  کرمی: ['cervical-mucus', 'vaginal-discharge'],
  آبکی: ['cervical-mucus', 'vaginal-discharge'],
  ارگاسم: ['sexual-health'],
  'بدون ارگاسم': ['sexual-health'],
  'میل زیاد': ['sexual-desire'],
  'رابطه محافظت‌شده': ['condoms'],
  خودارضایی: ['sexual-health'],
  مکمل: ['supplements'],
  ویتامین: ['supplements'],
  مسکن: ['medicines'],
  آنتی‌بیوتیک: ['medicines'],
  'مراجعه پزشکی': ['appointment-preparation'],
  'تمرین کگل': ['pelvic-floor'],
  مدیتیشن: ['wellbeing'],
  'تمرین تنفس': ['wellbeing'],
};

/** These come before the general ones in a mode. */
const modeSymptomTopics: Partial<Record<ExperienceMode, Record<string, string[]>>> = {
  pregnancy: {
    ...Object.fromEntries(pregnancyWarnings.map((label) => [label, ['pregnancy-bleeding']])),
    تهوع: ['nausea'],
    سوءهاضمه: ['digestion'],
    یبوست: ['digestion'],
    بی‌خوابی: ['sleep'],
    خستگی: ['anaemia', 'fatigue'],
    سرگیجه: ['dizziness', 'anaemia'],
  },
  perimenopause: {
    بی‌خوابی: ['sleep', 'perimenopause'],
    مه‌مغزی: ['brain-fog', 'perimenopause'],
    'خشکی واژن': ['vaginal-dryness', 'menopause'],
    'درد مفصل': ['joint-pain', 'menopause'],
    لکه‌بینی: ['abnormal-bleeding'],
  },
  ttc: {
    'سفیده تخم‌مرغی': ['cervical-mucus', 'ovulation'],
    'دیرکرد پریود': ['pregnancy-test', 'missed-period'],
  },
};

/** Nobody who may be pregnant, wants to be or has just lost a child is asked to think of these. */
export const contraception = ['emergency-contraception', 'condoms'];
/** What the same label is not about in a mode. */
const unrelated: Partial<Record<ExperienceMode, string[]>> = {
  pregnancy: ['period-pain', 'pms', 'missed-period', ...contraception],
  ttc: contraception,
};

const topicsOf = (label: string, mode: ExperienceMode) =>
  [...(modeSymptomTopics[mode]?.[label] ?? []), ...(symptomTopics[label] ?? [])].filter(
    (topic) => !unrelated[mode]?.includes(topic),
  );

export const topicsForSymptoms = (labels: string[], mode: ExperienceMode): string[] => [
  ...new Set(labels.flatMap((label) => topicsOf(label, mode))),
];

type Readable = { id: string; format: string; topics?: string[] };

const MOST = 3;

/** At most one article for each label, never the same one twice, and none for an unfit topic. */
export function readingForSymptoms<Entry extends Readable>(
  entries: Entry[],
  labels: string[],
  mode: ExperienceMode,
  unfit: string[] = [],
): { entry: Entry; symptom: string }[] {
  const picks: { entry: Entry; symptom: string }[] = [];
  for (const symptom of labels) {
    if (picks.length === MOST) break;
    const free = entries.filter(
      (entry) => entry.format === 'article' && !picks.some((pick) => pick.entry.id === entry.id),
    );
    for (const topic of topicsOf(symptom, mode)) {
      if (unfit.includes(topic)) continue;
      const entry = free.find(({ topics }) => topics?.includes(topic));
      if (!entry) continue;
      picks.push({ entry, symptom });
      break;
    }
  }
  return picks;
}
