/*
 * Checks that spelling, joined words and word order don't keep a title from being found.
 */
import { matchesReadingQuery } from './readingQuery';

// The query of spaces and a zero-width non-joiner holds no word, so it matches.
test.each([
  ['درد پریود', 'پريود درد', true],
  ['خون‌ریزی زیاد', 'خون ریزی', true],
  ['خون ریزی زیاد', 'خون‌ریزی', true],
  ['یائسگی', 'یائــسگي', true],
  ['کیست تخمدان', 'كیستِ', true],
  ['PCOS چیست؟', 'pcos', true],
  ['آزمایش‌ها و سؤال‌ها در هفتهٔ 20', 'سوال ازمایش هفتۀ ۲۰', true],
  ['درد پریود', ' \u200c ', true],
  ['درد پریود', 'درد لگن', false],
])('%j is found by %j: %s', (title, query, found) => {
  expect(matchesReadingQuery(title, query)).toBe(found);
});
