/*
 * Checks the three cuts that turn an article's text into what is drawn: into sections, into blocks
 * and into spans with links. Each table pairs an input with its expected result, and many of the
 * rows are near misses that must stay plain text.
 */
import { articleBlocks, articleInline, articleSections } from './articleText';

// Only two hash signs and a space begin a section, so `###` and `##` without a space stay inside
// the introduction. A blank body has no sections at all.
test.each([
  [
    '## یک\nالف\n\nب\n## دو',
    [
      ['یک', 'الف\n\nب'],
      ['دو', ''],
    ],
  ],
  [
    'پیش‌گفتار\n## یک\nالف',
    [
      ['مقدمه', 'پیش‌گفتار'],
      ['یک', 'الف'],
    ],
  ],
  ['\n## یک\nالف', [['مقدمه', 'یک\nالف']]],
  ['### یک\n##دو', [['مقدمه', '### یک\n##دو']]],
  [' \n', []],
])('%j has the sections %j', (body, sections) => {
  expect(articleSections(body).map(({ title, body }) => [title, body])).toEqual(sections);
});

const paragraph = (text: string) => ({ kind: 'paragraph', text });

// A step needs an ASCII digit and a space after its mark, which rules out the Persian digit and
// `1.5`. A table needs at least one row with a filled cell: `||` is dropped beside a real row, and
// `| |` alone leaves the whole chunk a paragraph.
test.each([
  ['الف \r\nب\n \n\nج', [paragraph('الف\nب'), paragraph('ج')]],
  ['### الف', [{ kind: 'heading', text: 'الف' }]],
  ['### الف\nب', [paragraph('### الف\nب')]],
  ['- الف\n-  ب', [{ kind: 'bullets', items: ['الف', 'ب'] }]],
  ['- الف\nب', [paragraph('- الف\nب')]],
  ['3. الف\n7) ب', [{ kind: 'steps', items: ['الف', 'ب'] }]],
  ['۱. الف', [paragraph('۱. الف')]],
  ['1.5 لیتر', [paragraph('1.5 لیتر')]],
  ['!!! مهم الف', [{ kind: 'callout', tone: 'warning', label: 'مهم', text: 'الف' }]],
  ['!!! نکته', [paragraph('!!! نکته')]],
  ['!!! نکته الف\nب', [paragraph('!!! نکته الف\nب')]],
  [
    '| الف | ب |\n| :-- | --: |\n| 1 | |\n||\nج',
    [{ kind: 'table', header: ['الف', 'ب'], rows: [['1', ''], ['ج']] }],
  ],
  ['الف | ب\n---\n| |', [paragraph('الف | ب\n---\n| |')]],
  ['الف | ب\n||--\nج', [paragraph('الف | ب\n||--\nج')]],
])('%j is drawn as %j', (body, blocks) => {
  expect(articleBlocks(body)).toEqual(blocks);
});

test.each([
  ['KQ012', { articleId: 'KQ012' }],
  ['./KQ012.md', { articleId: 'KQ012' }],
  ['https://who.int', { href: 'https://who.int' }],
  ['../KQ012.md', {}],
  ['kq012', {}],
  ['KQ0123', {}],
  ['http://who.int', {}],
  ['HTTPS://who.int', {}],
])('a link to %s leads to %j', (target, end) => {
  // The text after a link is kept even when empty, hence the third span.
  expect(articleInline(`الف [ب](${target})`)).toEqual([
    { text: 'الف ' },
    { text: 'ب', ...end },
    { text: '' },
  ]);
});
