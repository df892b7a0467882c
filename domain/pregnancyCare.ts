type CareKind = 'visit' | 'test' | 'ultrasound';

/** A routine check-up, in weeks of pregnancy. */
export type CareItem = { id: string; kind: CareKind; from: number; to: number; title: string };

export const careSource = 'راهنمای کشوری مراقبت‌های ادغام‌یافتهٔ سلامت مادران، ویرایش 1402';

const visitWeeks = [
  [6, 10],
  [16, 20],
  [24, 30],
  [31, 34],
  [35, 37],
  [38, 38],
  [39, 39],
  [40, 40],
] as const;

const careSchedule: CareItem[] = [
  ...visitWeeks.map(([from, to], index) => ({
    id: `visit-${index + 1}`,
    kind: 'visit' as const,
    from,
    to,
    title: index === 0 ? 'اولین ملاقات بارداری' : `ملاقات ${index + 1} بارداری`,
  })),
  {
    id: 'tests-1',
    kind: 'test',
    from: 6,
    to: 10,
    title: 'آزمایش‌های نوبت اول، در اولین ملاقات',
  },
  { id: 'ultrasound-1', kind: 'ultrasound', from: 16, to: 18, title: 'سونوگرافی' },
  {
    id: 'tests-2',
    kind: 'test',
    from: 24,
    to: 28,
    title: 'آزمایش‌های نوبت دوم و آزمایش قند (OGTT) برای کسی که دیابت ندارد',
  },
  { id: 'ultrasound-2', kind: 'ultrasound', from: 31, to: 34, title: 'سونوگرافی' },
];

/** What is due in a week or, when nothing is, what comes next; nothing once the due date has passed. */
export function careForWeek(week: number): { now: CareItem[]; next: CareItem[] } {
  const now = careSchedule.filter(({ from, to }) => from <= week && week <= to);
  if (now.length > 0) return { now, next: [] };
  const coming = careSchedule.filter(({ from }) => from > week);
  const soonest = Math.min(...coming.map(({ from }) => from));
  return { now, next: coming.filter(({ from }) => from === soonest) };
}

export const careWeeks = ({ from, to }: CareItem): string =>
  from === to ? `هفته ${from}` : `هفته ${from} تا ${to}`;

export const trimesterTitles = ['سه‌ماههٔ اول', 'سه‌ماههٔ دوم', 'سه‌ماههٔ سوم'] as const;
export type Trimester = 0 | 1 | 2;

export function trimesterOfWeek(week: number): Trimester {
  if (week <= 13) return 0;
  return week <= 27 ? 1 : 2;
}

type Readable = { id: string; pregnancyWeeks?: { from: number; to: number } };

/** Without what was written for weeks that have passed: nobody near birth reads about a first test. */
export const stillTimely = <Entry extends Readable>(
  entries: Entry[],
  week: number | undefined,
): Entry[] =>
  week === undefined
    ? entries
    : entries.filter(({ pregnancyWeeks: weeks }) => !weeks || week <= weeks.to);

/** What was written for a week: unread articles first, then those for the fewest weeks. */
export function readingForPregnancyWeek<Entry extends Readable>(
  entries: Entry[],
  week: number,
  finished: ReadonlySet<string> = new Set(),
  limit = 5,
): Entry[] {
  return entries
    .flatMap((entry) => {
      const { id, pregnancyWeeks: weeks } = entry;
      if (!weeks || week < weeks.from || weeks.to < week) return [];
      return { entry, read: Number(finished.has(id)), span: weeks.to - weeks.from };
    })
    .sort(
      (one, other) =>
        one.read - other.read || one.span - other.span || (one.entry.id < other.entry.id ? -1 : 1),
    )
    .slice(0, limit)
    .map(({ entry }) => entry);
}
