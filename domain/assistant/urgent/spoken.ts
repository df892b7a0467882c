import { levelSearched } from '../../content';

type Change = [RegExp, string];

const rewrite = (text: string, changes: Change[]) =>
  changes.reduce((changed, [form, into]) => changed.replace(form, into), text);

/** What is written apart, together or with a joiner becomes one way of writing it. */
const joined: Change[] = [
  [/[^\p{L}\p{N}]+/gu, ' '],
  [/(\d)(?=\p{L})/gu, '$1 '],
  [/(\p{L})(?=\d)/gu, '$1 '],
  [/ ((?:بر|در|وا)?ن?می|بی) (?=\S)/g, ' $1'],
  [/ به ?زور/g, ' بزور'],
  [/ (خون|خود|سر|دل|لکه?|کم) (ریزی|کشی|زنی|درد|بینی|خونی)/g, ' $1$2'],
  [/ فشار خون/g, ' فشار'],
  [/ خیلی کم(?= )/g, ' کم'],
  [/ (من (را|رو|و)|مرا) /g, ' منو '],
  [/ خودم (را|رو|و) /g, ' خودمو '],
  [/ (را|رو|ی)(?= )/g, ''],
  [/(\p{L}) (ها|های|هام|هایم|هامو|ام|امو|اش|ات|م|مو)(?= )/gu, '$1$2'],
];

/** Written forms become those of everyday speech. */
const spokenForms: Change[] = [
  [/^یک(?=$|طرف|جا)/, 'یه'],
  [/خواه(?=[مدن]|ی)/, 'خوا'],
  [/^(ن?می)خا(?=[مدن]$)/, '$1خوا'],
  [/توان/, 'تون'],
  [/تکان/, 'تکون'],
  [/^شیکم/, 'شکم'],
  [/^(ن?می|ب)مان/, '$1مون'],
  [/^(ن?می|ب)گوی/, '$1گ'],
  [/^(ن?می|ب)(ر|ش)و(?=[مدن])/, '$1$2'],
  [/^(ن?می|بی)اور/, '$1ار'],
  [/^(ن?می|بی)ای(?=[مدن]$)/, '$1ا'],
  [/^(ن?می|ب)ده(?=[مد]$)/, '$1د'],
  [/^امد/, 'اومد'],
  [/^نیامد/, 'نیومد'],
  [/^(?!ن?می(?:زد|کرد)$)(ن?می\S*[^ا])د$/, '$1ه'],
  [/هایم(?=و?$)/, 'م'],
  [/^(?!باه)(\S{2,})ها?(مو?)$/, '$1$2'],
  [/ها(?=[تش]و?$)/, ''],
  [/([او])یم(?=و?$)/, '$1م'],
];

/** Letters that sound alike are mistaken for each other, and others repeated for emphasis. */
const soundAlike: Change[] = [
  [/[ثص]/g, 'س'],
  [/[ذضظ]/g, 'ز'],
  [/ط/g, 'ت'],
  [/[حة]/g, 'ه'],
  [/غ/g, 'ق'],
  [/ع/g, 'ا'],
  [/ء/g, ''],
  [/([ا-ی])\1+/g, '$1'],
];

/** A text as it is said, however it was typed. Each word stands between blanks of its own. */
export const spokenWords = (text: string): string =>
  rewrite(` ${levelSearched(text)} `, joined)
    .split(' ')
    .filter(Boolean)
    .map((word) => ` ${rewrite(rewrite(word, spokenForms), soundAlike)} `)
    .join('');

/** A number from 4 on, which may be too many of something, and one from 10 on. */
const numbers: Record<string, string> = { N: ' (?:[4-9]|[1-9]\\d+) ', NN: ' [1-9]\\d+ ' };

const wordPattern = (word: string) => {
  if (!word.endsWith('*')) return numbers[word] ?? spokenWords(word);
  const stem = spokenWords(word.slice(0, -1)).trimEnd();
  // «بچه» becomes «بچم» when it is hers.
  return stem.endsWith('ه') ? `${stem.slice(0, -1)}(?:ه\\S*|[متش](?:و|ون)?) ` : `${stem}\\S* `;
};

const partPattern = (part: string) => {
  const choices = part.split('|').map((choice) => choice.split(' ').map(wordPattern).join(''));
  return `(?:${choices.join('|')})`;
};

const ordersOf = (parts: string[]): string[][] =>
  parts.length < 2
    ? [parts]
    : parts.flatMap((part) =>
        ordersOf(parts.filter((other) => other !== part)).map((rest) => [part, ...rest]),
      );

/**
 * Finds sayings in `spokenWords`. In a saying, `|` stands between words of which one is enough, `*`
 * for any ending, and `+` between parts that stand near each other in any order.
 */
export function sayings(list: string[], mostBetween = 6): RegExp {
  const patterns = list.flatMap((saying) =>
    ordersOf(saying.split(' + ').map(partPattern)).map((parts) =>
      parts.join(`(?: \\S+ ){0,${mostBetween}}`),
    ),
  );
  return new RegExp(patterns.join('|'));
}
