/*
 * Pins down how article text becomes blocks, and how a line with links is cut into parts.
 */
import { helpBlocks, helpInline } from './helpBlocks';

test('the markup of a help article, line by line', () => {
  // Joined with CRLF, so the line split is checked as well. A mark counts only with a space after
  // it, which is why "1.5" and "##نه" end up in a paragraph.
  const body = [
    '## عنوان',
    'خط اول',
    'خط دوم',
    '',
    'بند بعدی',
    '3. قدم',
    '7) قدم',
    '- مورد',
    '> نکته',
    '> نکته',
    '1.5 عدد است',
    '##نه',
  ].join('\r\n');
  const text = (words: string) => [{ text: words }];
  // The items marked 3. and 7) share one list and lose their numbers, while two tips in a row stay
  // two blocks.
  expect(helpBlocks(body)).toEqual([
    { kind: 'heading', text: 'عنوان' },
    { kind: 'paragraph', parts: [{ text: 'خط اول' }, { text: ' ' }, { text: 'خط دوم' }] },
    { kind: 'paragraph', parts: text('بند بعدی') },
    { kind: 'steps', items: [text('قدم'), text('قدم')] },
    { kind: 'bullets', items: [text('مورد')] },
    { kind: 'tip', parts: text('نکته') },
    { kind: 'tip', parts: text('نکته') },
    { kind: 'paragraph', parts: [{ text: '1.5 عدد است' }, { text: ' ' }, { text: '##نه' }] },
  ]);
});

test('only links to help articles lead anywhere', () => {
  expect(helpInline('از [اینجا](help:app-lock) یا [آنجا](https://example.com)')).toEqual([
    { text: 'از ' },
    { text: 'اینجا', helpId: 'app-lock' },
    { text: ' یا ' },
    { text: 'آنجا' },
  ]);
});
