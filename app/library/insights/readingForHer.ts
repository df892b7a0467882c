import { readingForInterests } from 'domain/interestTopics';
import { readingForPregnancyWeek, stillTimely } from 'domain/pregnancyCare';
import { notListed, readThrough, unreadFirst } from '../nextReading';
import { finishedIds, resumePath } from '../paths/learningPaths';
import { fittingLife } from '../picks/lifeReading';
import { educationPaths, educationTopics } from './educationOrder';
import type { Education } from './useEducation';

/** Pictures the first path of a pregnancy. */
const POSITIVE_TEST = 'KQ031';
/** Of each list only the beginning is shown. */
const MOST = 3;

/** What the page has for her, by her life, her interests and the week that she reads about. */
export function readingForHer(
  { life, order, library, paths, history }: Education,
  interests: string[],
  week: number | undefined,
) {
  const { entries, featured } = library;
  const read = history.data ?? [];
  const finished = finishedIds(read);
  const known = readThrough(read);
  const fitting = stillTimely(fittingLife(entries, life), week);
  const topics = educationTopics(entries, order);
  const inOrder = educationTopics(fitting, order).flatMap((topic) => topic.entries);
  const ordered = educationPaths(paths.data ?? [], order);

  // What her stage of life puts first may stand on its own, or begin the path, until she has read it.
  const lead = entries.find(({ id }) => life.first.includes(id) && !known.has(id));
  const [best] = ordered;
  const path = !lead || best?.lessons.some(({ id }) => id === lead.id) ? best : undefined;
  const picture = path?.id === 'pregnancy-start' ? POSITIVE_TEST : undefined;

  const picks = readingForInterests(fitting, interests).map(({ entry }) => entry);
  const ofFirstTopic = inOrder.filter(
    (entry) => entry.categoryId === topics[0]?.id && (path || entry !== lead),
  );
  const next =
    week === undefined
      ? unreadFirst(ofFirstTopic, known).slice(0, MOST)
      : readingForPregnancyWeek(entries, week, known);
  return {
    read,
    finished,
    topics,
    hero: {
      path,
      entry: path ? path.lessons.find(({ id }) => id === picture) : (lead ?? featured),
    },
    otherPaths: ordered.filter((other) => other !== path),
    resumed: resumePath(ordered, read, life.leftBehind),
    next,
    picks,
    questions: notListed(inOrder, [...next, ...picks]).slice(0, MOST),
  };
}
