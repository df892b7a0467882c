import assert from 'node:assert/strict';
import { test } from 'node:test';
import { matching } from './search';

test('a text is found however its words are typed', () => {
  const cases: [text: string, query: string, found: boolean][] = [
    ['درد پریود', 'پريود درد', true],
    ['خون‌ریزی زیاد', 'خون ریزی', true],
    ['خون ریزی زیاد', 'خونریزی', true],
    ['سردرد', 'سر درد', true],
    ['کمردرد', 'درد', true],
    ['یائسگی', 'یائــسگي؟', true],
    ['کیست تخمدان', '«كیستِ»', true],
    ['PCOS چیست؟', 'pcos', true],
    ['آزمایش‌ها و سؤال‌ها در هفتهٔ 20', 'سوال ازمایش هفتۀ ۲۰', true],
    ['درد پریود', ' \u200c ', true],
    ['درد پریود', 'درد لگن', false],
    // The end of one word and the beginning of the next.
    ['درد پریود', 'ردپر', false],
  ];
  for (const [text, query, found] of cases)
    assert.equal(matching(query)(text), found, `${text}: ${query}`);
});
