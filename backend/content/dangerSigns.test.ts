/*
 * Searches articles, stories, help, the companion's lessons and the Persian wording in source
 * files for danger signs, and checks how soon they tell her to act. The texts are first cut into
 * short parts, because a sign and its advice are matched within one part. The first test looks for
 * signs with advice that is too mild, the second for lists that leave a sign out. The patterns
 * know just the wordings written here, so a sign put in new words passes unseen until its pattern
 * is widened.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { readLibrary } from './library';
import { sourcesIn } from './testSources';

const { articles, stories } = await readLibrary();

/** What can't wait in pregnancy, in the words of the texts. */
const inPregnancy = [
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
/** The same after a birth or a loss. */
const afterPregnancy = [
  /خون‌ریزی.*دوباره زیاد شده/,
  /ترشح بدبو|بوی بد می‌دهد/,
  /تب 38 درجه/,
  /زرد شدن پوست/,
  /تاری دید/,
  /160 روی 110/,
];
/** At any time of life. */
const always = [
  /(سوزش|درد پهلو).*(همراه با|یا|و) تب|تب.*(سوزش ادرار|درد پهلو)/,
  /نمی‌توانی ادرار|ناتوانی از ادرار|مثانه.*خالی نمی‌شود/,
];
/**
 * Outweighs `later`: a part that holds a phrase of both counts as urgent.
 */
const atOnce = /همان وقت|همان لحظه|همین حالا|همین امروز|115|بی‌معطلی/;
const later = /همان روز|همان هفته/;

/** Sentences, each also with the next, which may say what to do, and lines of a list with their heading. */
function passages(text: string): string[] {
  // A heading stays in force until the next one, and is put before each line of a list, where the
  // advice often stands in the heading alone.
  let heading = '';
  return text.split('\n').flatMap((line) => {
    if (line.startsWith('## ')) heading = line;
    if (line.startsWith('- ')) return [`${heading} ${line}`];
    // The split keeps the mark with its sentence. "A. B. C." gives "A.", "A. B.", "B.", "B. C."
    // and "C.", the last of them twice, so advice in the following sentence is still found beside
    // its sign.
    const parts = line.split(/(?<=[.؟!])\s/);
    return parts.flatMap((part, index) => [part, `${part} ${parts[index + 1] ?? ''}`]);
  });
}

/** What a screen says, however its source is broken into lines. */
const sentences = (source: string) =>
  source.replace(/\s+/g, ' ').match(/[\u0600-\u06ff][\u0600-\u06ff\u200c\d\s،؛:«»()/-]{15,}/g) ??
  [];

/**
 * The lessons are searched as raw JSON, where a line break is typed as a backslash and an n; it is
 * made a real one so that `passages` can see headings and lists. Source files go through
 * `sentences` instead, which keeps runs of Persian and drops the code around them.
 */
const texts = [
  ...articles.map(({ id, body }) => ({ id, parts: passages(body) })),
  ...stories.map(({ id, slides }) => ({
    id,
    parts: slides.map(({ heading, body }) => `${heading} ${body}`),
  })),
  ...sourcesIn('backend/content/help/', /\.md$/).map(({ id, text }) => ({
    id,
    parts: passages(text),
  })),
  ...sourcesIn('app/partner/learning/', /\.json$/).map(({ text }) => ({
    id: 'companion',
    parts: passages(text.replaceAll('\\n', '\n')),
  })),
  ...[...sourcesIn('app/'), ...sourcesIn('domain/life/')].map(({ id, text }) => ({
    id,
    parts: sentences(text),
  })),
];

test('no danger sign waits until the same day, in any text or screen', () => {
  // The signs after a birth or a loss count only in a part that itself speaks of birth,
  // miscarriage or pregnancy. Yellow skin in a text about something else is not held to this rule.
  const isUrgent = (part: string) =>
    [...inPregnancy, ...always].some((sign) => sign.test(part)) ||
    (/زایمان|سقط|باردار/.test(part) && afterPregnancy.some((sign) => sign.test(part)));
  const milder = texts.flatMap(({ id, parts }) =>
    parts
      .filter(isUrgent)
      .filter((part) => later.test(part) && !atOnce.test(part))
      .map((part) => `${id}: ${part}`),
  );
  assert.deepEqual(milder, []);
});

test('the lists of danger signs name each of them, and send her at once', () => {
  // The companion's list is excused from two signs, the cord and the blood pressure of 160 over
  // 110.
  const lists: [string, RegExp[]][] = [
    ['KQ034', inPregnancy],
    ['KQ042', afterPregnancy],
    ['companion', inPregnancy.filter(({ source }) => !/بند|160/.test(source))],
  ];
  for (const [list, signs] of lists) {
    // A list that isn't found becomes an empty one, so its first sign fails instead of the test
    // passing with nothing to check.
    const parts = texts.find(({ id }) => id === list)?.parts ?? [];
    const urgent = parts.filter((part) => atOnce.test(part));
    for (const sign of signs)
      assert.ok(
        urgent.some((part) => sign.test(part)),
        `${list}: ${sign}`,
      );
  }
});
