import type { ReadingEntry } from 'domain/api/content';
import type { ExperienceMode } from 'domain/experience';
import { readingForSymptoms } from 'domain/symptomTopics';

type Options = {
  mode: ExperienceMode;
  entries: ReadingEntry[];
  /** What stands first in her mode. */
  usual: ReadingEntry[];
  /** Labels that she logged today. */
  symptoms: string[];
  finished: ReadonlySet<string>;
};

/** Three articles: for what she logged today, then the usual ones; what she has read comes last. */
export function readingForToday({
  mode,
  entries,
  usual,
  symptoms,
  finished,
}: Options): ReadingEntry[] {
  const unread = entries.filter(({ id }) => !finished.has(id));
  const forToday = readingForSymptoms(unread, symptoms, mode).map(({ entry }) => entry);
  const others = usual.toSorted(
    (one, other) => Number(finished.has(one.id)) - Number(finished.has(other.id)),
  );
  return [...new Set([...forToday, ...others])].slice(0, 3);
}
