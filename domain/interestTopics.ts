/** The topics behind each interest, by the interest's own label. */
const interestTopics: Record<string, string[]> = {
  'رشد جنین': ['pregnancy-dating', 'antenatal-care', 'early-pregnancy'],
  'تغییرات بدن در بارداری': ['early-pregnancy', 'nausea', 'digestion', 'sleep'],
  'آمادگی برای زایمان': ['birth-preparation', 'shared-decisions', 'antenatal-care'],
  'آمادگی برای بارداری': ['preconception', 'folic-acid', 'ovulation'],
  'سلامت و حال عمومی': ['wellbeing', 'physical-activity', 'screening'],
  'مدیریت وزن': ['weight', 'nutrition', 'physical-activity'],
  'بهبود رابطه': ['relationships', 'consent', 'sexual-desire'],
  'شناخت ترشحات': ['vaginal-discharge', 'cervical-mucus'],
  'روش‌های جلوگیری': ['contraception'],
  'شناخت علائم PCOS': ['pcos', 'acne', 'cycle-forecast'],
  'مدیریت خلق و علائم': ['mental-health', 'pms', 'tracking', 'stress'],
  'سلامت خواب': ['sleep'],
  'آموزش ارگاسم': ['sexual-health', 'sexual-desire'],
};

export const topicsForInterests = (interests: string[]): string[] => [
  ...new Set(interests.flatMap((interest) => interestTopics[interest] ?? [])),
];

type Readable = { id: string; format: string; topics?: string[] };

/** Articles for her interests, which take turns. */
export function readingForInterests<Entry extends Readable>(
  entries: Entry[],
  interests: string[],
  limit = 3,
): { entry: Entry; interest: string }[] {
  const articles = entries.filter(({ format }) => format === 'article');
  const queues = interests.map((interest) => ({
    interest,
    candidates: (interestTopics[interest] ?? []).flatMap((topic) =>
      articles.filter(({ topics }) => topics?.includes(topic)),
    ),
  }));
  const picks: { entry: Entry; interest: string }[] = [];
  while (picks.length < limit && queues.some(({ candidates }) => candidates.length > 0)) {
    for (const { interest, candidates } of queues) {
      if (picks.length === limit) break;
      let entry = candidates.shift();
      while (entry && picks.some((pick) => pick.entry.id === entry?.id)) entry = candidates.shift();
      if (entry) picks.push({ entry, interest });
    }
  }
  return picks;
}
