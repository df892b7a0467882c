/*
 * Picks what a mode's dashboard offers to read: first by her interests, then from the mode's
 * category.
 */
import type { ReadingEntry } from 'domain/api/content';
import type { ExperienceMode } from 'domain/experience';
import { readingForInterests } from 'domain/interestTopics';
import { interestChoices } from '@/core/answers/interests';

const ownCategory = { ttc: 'C06', pregnancy: 'C07', perimenopause: 'C09' } as const;

export type DashboardMode = Exclude<ExperienceMode, 'cycle'>;
type Pick = { entry: ReadingEntry; interest?: string };

const MOST = 3;
const MOST_FOR_INTERESTS = 2;

/** A few entries for those of her interests that fit the mode, then of the mode's own category. */
export function modeReading(
  entries: ReadingEntry[],
  interests: string[],
  mode: DashboardMode,
): Pick[] {
  const fitting = interestChoices(mode, interests);
  const chosen: Pick[] = readingForInterests(entries, fitting, MOST_FOR_INTERESTS);
  // Compares the objects themselves, so chosen entries must come from this same list for
  // duplicates to be found.
  const ownEntries = entries.filter(
    (entry) =>
      entry.categoryId === ownCategory[mode] && !chosen.some((pick) => pick.entry === entry),
  );
  // Two picks for interests leave room for one of the category; with none, the category may fill
  // all three.
  return [...chosen, ...ownEntries.map((entry) => ({ entry }))].slice(0, MOST);
}
