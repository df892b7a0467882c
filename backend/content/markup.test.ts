/*
 * Pins down which signs are refused everywhere and which only in the help, whose reader knows
 * fewer of them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { markupFault } from './markup';

test('signs that the reader would show as they are typed are refused', () => {
  // The third begins as a known box does, but is refused because it runs on to a second line.
  const articles = ['**مهم**', '!!! هشدار تب', '!!! فوری تب\nو لرز', '# تب', '> تب'];
  for (const text of articles) assert.ok(markupFault(`سلام\n\n${text}`, 'articles'), text);
  for (const text of ['!!! نکته تب', '### تب', '| تب |\n| --- |']) {
    assert.equal(markupFault(text, 'articles'), undefined, text);
    assert.ok(markupFault(text, 'help'), text);
  }
});
