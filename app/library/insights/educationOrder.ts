import type { ReadingEntry } from 'domain/api/content';
import type { ExperienceMode } from 'domain/experience';
import type { LearningPath } from '../paths/learningPaths';

/** What matters to each mode, first things first. */
const modeCategories: Record<ExperienceMode, string[]> = {
  cycle: ['C01', 'C02', 'C03', 'C05'],
  ttc: ['C06', 'C11', 'C10', 'C04'],
  pregnancy: ['C07', 'C08', 'C10', 'C11'],
  perimenopause: ['C09', 'C11', 'C10'],
};

const FIRST_TRIMESTER = 12;

function preferredPaths(mode: ExperienceMode, week: number | undefined): string[] {
  switch (mode) {
    case 'cycle':
      return ['cycle', 'period-care', 'body'];
    case 'ttc':
      return ['ttc', 'visit', 'daily-care'];
    case 'perimenopause':
      return ['perimenopause', 'menopause-care'];
    case 'pregnancy':
      return (week ?? 0) > FIRST_TRIMESTER
        ? ['pregnancy', 'pregnancy-start', 'postpartum']
        : ['pregnancy-start', 'pregnancy', 'postpartum'];
  }
}

/** Where something stands in a list; what is not in it comes after all that is. */
const placeIn = (list: string[], item: string) =>
  list.includes(item) ? list.indexOf(item) : list.length;

/** The paths that suit her first, then those of her mode's categories, then the others. */
export function educationPaths(
  paths: LearningPath[],
  mode: ExperienceMode,
  week?: number,
): LearningPath[] {
  const preferred = preferredPaths(mode, week);
  const rankOf = ({ id, categoryId }: LearningPath) => {
    const place = placeIn(preferred, id);
    const isElsewhere = place === preferred.length && !modeCategories[mode].includes(categoryId);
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

/** The library by category, the mode's own categories first. */
export function educationTopics(entries: ReadingEntry[], mode: ExperienceMode): Topic[] {
  const topics = new Map<string, Topic>();
  for (const entry of entries) {
    const { categoryId: id, category: title } = entry;
    const topic = topics.get(id);
    if (topic) topic.entries.push(entry);
    else topics.set(id, { id, title, entries: [entry] });
  }
  const own = modeCategories[mode];
  return [...topics.values()].sort(
    (one, other) => placeIn(own, one.id) - placeIn(own, other.id) || one.id.localeCompare(other.id),
  );
}
