import type { ReadingEntry } from 'domain/api/content';
import type { ExperienceMode } from 'domain/experience';
import type { LifeReading } from 'domain/life/reading';
import type { LearningPath } from '../paths/learningPaths';

/** What matters to her, first things first, by id. */
export type EducationOrder = {
  categories: string[];
  paths: string[];
  /** A path that comes after all others: its weeks have passed. */
  outgrown?: string;
};

const modeCategories: Record<ExperienceMode, string[]> = {
  cycle: ['C01', 'C02', 'C03', 'C05'],
  ttc: ['C06', 'C11', 'C10', 'C04'],
  pregnancy: ['C07', 'C08', 'C10', 'C11'],
  perimenopause: ['C09', 'C11', 'C10'],
};

const FIRST_TRIMESTER = 12;

const modePaths: Record<ExperienceMode, string[]> = {
  cycle: ['cycle', 'period-care', 'body'],
  ttc: ['ttc', 'visit', 'daily-care'],
  pregnancy: ['pregnancy-start', 'pregnancy', 'postpartum'],
  perimenopause: ['perimenopause', 'menopause-care'],
};

/** By her stage of life, and else by her mode and her week of pregnancy. */
export function educationOrder(
  mode: ExperienceMode,
  week: number | undefined,
  life: LifeReading,
): EducationOrder {
  const outgrown =
    mode === 'pregnancy' && (week ?? 0) > FIRST_TRIMESTER ? 'pregnancy-start' : undefined;
  return life.order ?? { categories: modeCategories[mode], paths: modePaths[mode], outgrown };
}

/** Where something stands in a list; what is not in it comes after all that is. */
const placeIn = (list: string[], item: string) =>
  list.includes(item) ? list.indexOf(item) : list.length;

/** The paths that suit her first, then those of her categories, then the others. */
export function educationPaths(paths: LearningPath[], order: EducationOrder): LearningPath[] {
  const rankOf = ({ id, categoryId }: LearningPath) => {
    if (id === order.outgrown) return Number.POSITIVE_INFINITY;
    const place = placeIn(order.paths, id);
    const isElsewhere = place === order.paths.length && !order.categories.includes(categoryId);
    return isElsewhere ? place + 1 : place;
  };
  return [...paths].sort((one, other) => rankOf(one) - rankOf(other));
}

export const pathFilters = [
  { id: 'all', label: 'همه' },
  { id: 'pregnancy', label: 'بارداری' },
  { id: 'cycle', label: 'چرخه و پریود' },
  { id: 'care', label: 'بدن و مراقبت' },
] as const;
export type PathFilter = (typeof pathFilters)[number]['id'];

const filterOfCategory: Record<string, PathFilter> = {
  C01: 'cycle',
  C02: 'cycle',
  C06: 'pregnancy',
  C07: 'pregnancy',
  C08: 'pregnancy',
};

export const filterPaths = (paths: LearningPath[], filter: PathFilter): LearningPath[] =>
  paths.filter(
    ({ categoryId }) => filter === 'all' || (filterOfCategory[categoryId] ?? 'care') === filter,
  );

export type Topic = { id: string; title: string; entries: ReadingEntry[] };

/** The library by category, her own categories first. */
export function educationTopics(entries: ReadingEntry[], { categories }: EducationOrder): Topic[] {
  const topics = new Map<string, Topic>();
  for (const entry of entries) {
    const { categoryId: id, category: title } = entry;
    const topic = topics.get(id);
    if (topic) topic.entries.push(entry);
    else topics.set(id, { id, title, entries: [entry] });
  }
  return [...topics.values()].sort(
    (one, other) =>
      placeIn(categories, one.id) - placeIn(categories, other.id) || (one.id < other.id ? -1 : 1),
  );
}
