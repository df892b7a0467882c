/*
 * Checks which articles are picked for a pregnancy when her interests include one that no longer
 * fits.
 */
import type { ReadingEntry } from 'domain/api/content';
import { modeReading } from './readingPicks';

/**
 * The cast lets an article go without the fields that the picks don't need.
 */
const article = (id: string, categoryId: string, topic: string) =>
  ({ id, categoryId, topics: [topic], format: 'article' }) as ReadingEntry;

test('an interest from before the pregnancy brings nothing to read during it', () => {
  const entries = [
    article('KQ057', 'C05', 'contraception'),
    article('KQ021', 'C04', 'sleep'),
    article('KQ034', 'C07', 'care-seeking'),
  ];
  // Sleep brings KQ021 and the mode's own category C07 brings KQ034; KQ057 has neither way in.
  const picks = modeReading(entries, ['روش‌های جلوگیری', 'سلامت خواب'], 'pregnancy');
  expect(picks.map(({ entry }) => entry.id)).toEqual(['KQ021', 'KQ034']);
});
