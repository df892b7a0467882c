import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { test } from 'node:test';
import { readLibrary } from './library';

const { articles, stories } = await readLibrary();
const companion = await readFile(
  new URL('../../app/partner/learning/content.json', import.meta.url),
  'utf8',
);

/** What can't wait in pregnancy, in the words of the texts. */
const signs = [
  /خون‌ریزی زیاد/,
  /تشنج/,
  /بند ناف/,
  /تاری دید/,
  /ورم ناگهانی/,
  /زیر دنده/,
  /160 روی 110/,
  /(کم شدن|عوض شدن|کم شده).* حرکت|حرکت جنین کم/,
  /مایع آبکی/,
  /پیش از هفتهٔ 37/,
];
const atOnce = /همان وقت|همان لحظه|همین حالا|115|بی‌معطلی/;

/** Sentences, and the lines of a list each under the heading that says what to do. */
function passages(text: string): string[] {
  let heading = '';
  return text.split('\n').flatMap((line) => {
    if (line.startsWith('## ')) heading = line;
    return line.startsWith('- ') ? [`${heading} ${line}`] : line.split(/(?<=[.؟!])\s/);
  });
}

const texts = [
  ...articles.map(({ id, body }) => ({ id, parts: passages(body) })),
  ...stories.map(({ id, slides }) => ({
    id,
    parts: slides.map(({ heading, body }) => `${heading} ${body}`),
  })),
  { id: 'companion', parts: passages(companion.replaceAll('\\n', '\n')) },
];

test('no danger sign of pregnancy waits until the same day, in any text', () => {
  const milder = texts.flatMap(({ id, parts }) =>
    parts
      .filter((part) => signs.some((sign) => sign.test(part)))
      .filter((part) => part.includes('همان روز') && !atOnce.test(part))
      .map((part) => `${id}: ${part}`),
  );
  assert.deepEqual(milder, []);
});

test('the lists of danger signs name each of them, and send her at once', () => {
  for (const list of ['KQ034', 'companion']) {
    const parts = texts.find(({ id }) => id === list)?.parts ?? [];
    const urgent = parts.filter((part) => atOnce.test(part));
    for (const sign of signs)
      if (list === 'KQ034' || !/بند|160/.test(sign.source))
        assert.ok(
          urgent.some((part) => sign.test(part)),
          `${list}: ${sign}`,
        );
  }
});
