/*
 * Checks the help ids used by hints, tips and screen links against the article files on disk.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { hints } from './hints';
import { screenLinks } from './screenLinks';
import { tips } from './tips';

test('every hint, tip and link leads to a help article that is there', () => {
  const texts = [...Object.values(hints), ...Object.values(tips)];
  const ids = [...Object.keys(screenLinks), ...texts.map(({ helpId }) => helpId)];
  const articles = join(__dirname, '../../../backend/content/help');
  // Comparing the leftover ids with an empty list makes a failure name them.
  expect(ids.filter((id) => !existsSync(join(articles, `${id}.md`)))).toEqual([]);
});
