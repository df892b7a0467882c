/*
 * Checks the help ids of hints, tips, screen links and the bundled questions against the article
 * files on disk.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { hints } from '@/guide/hints';
import { screenLinks } from '@/guide/screenLinks';
import { tips } from '@/guide/tips';
import { faqGroups } from './faq/faqGroups';

test('every hint, tip, answer and link leads to a help article that is there', () => {
  const questions = faqGroups.flatMap(({ entries }) => entries);
  const texts = [...Object.values(hints), ...Object.values(tips), ...questions];
  // Links carry the id as their key, the other texts in a helpId field.
  const ids = [...Object.keys(screenLinks), ...texts.map(({ helpId }) => helpId)];
  const articles = join(__dirname, '../../backend/content/help');
  expect(ids.filter((id) => !existsSync(join(articles, `${id}.md`)))).toEqual([]);
});
