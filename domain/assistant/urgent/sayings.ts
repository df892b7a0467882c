import { spokenWords } from '../spoken';
import { readingsOf } from './heard';

/** What may stand in the place of a word: itself, a beginning, or a number from so much on. */
type Form = { word: string } | { start: string } | { least: number };
/** Pills and blood pressures go no higher; greater numbers are milligrams. */
const mostCounted = 250;
/** Words in a row. */
type Phrase = Form[];
/** Phrases of which one is enough. */
type Part = Phrase[];
/** Where phrases end, by the word at which they begin. */
type Ends = Map<number, number[]>;

/** Gives the words without its sayings, or nothing when none of them stands there. */
export type Sayings = (words: string[]) => string[] | undefined;

/** Figures pass through `spokenWords`, so that it can read all sayings at once. */
const marks = {
  ...{ '*': ' 9000001 ', '|': ' 9000002 ', '+': ' 9000003 ', '\n': ' 9000004 ' },
  ...{ N: ' 9000005 ', M: ' 9000006 ' },
};

const split = (words: string[], mark: keyof typeof marks): string[][] =>
  words.reduce<string[][]>(
    (groups, word) => {
      if (word === marks[mark].trim()) groups.push([]);
      else groups.at(-1)?.push(word);
      return groups;
    },
    [[]],
  );

/** «بچه» becomes «بچم» when it is hers. */
const ownEndings = ['م', 'مو', 'مون', 'ت', 'تو', 'تون', 'ش', 'شو', 'شون'];

/** «نفسم» becomes «نفسش» when she writes for her sister or daughter. */
function hers(phrase: Phrase): Phrase[] {
  const last = phrase.at(-1);
  if (!last || !('word' in last) || !/..م$/.test(last.word)) return [];
  return [[...phrase.slice(0, -1), { word: last.word.replace(/م$/, 'ش') }]];
}

function phrasesOf(words: string[]): Phrase[] {
  const phrase: Phrase = [];
  let own: Phrase[] = [];
  for (const word of words) {
    const last = phrase.at(-1);
    if (word === marks.N.trim()) phrase.push({ least: 4 });
    else if (word === marks.M.trim()) phrase.push({ least: 10 });
    else if (word !== marks['*'].trim()) phrase.push({ word });
    else if (last && 'word' in last) {
      const before = phrase.slice(0, -1);
      phrase[phrase.length - 1] = { start: last.word };
      if (last.word.endsWith('ه'))
        own = ownEndings.map((ending) => [...before, { word: last.word.slice(0, -1) + ending }]);
    }
  }
  return [phrase, ...own, ...hers(phrase)];
}

const isMeant = (form: Form, reading: string): boolean => {
  if ('word' in form) return form.word === reading;
  if ('start' in form) return reading.startsWith(form.start);
  return Number(reading) >= form.least && Number(reading) <= mostCounted;
};

const fits = (form: Form, word: string | undefined): boolean =>
  word !== undefined &&
  (isMeant(form, word) || readingsOf(word).some((reading) => isMeant(form, reading)));

/** Longer beginnings are found by their first letters. */
const mostLetters = 8;

const keyOf = (form: Form): string => {
  if ('word' in form) return `${form.word} `;
  return 'start' in form ? form.start.slice(0, mostLetters) : 'number';
};

/** Where each word and each beginning of a word stands, so that no phrase is sought word by word. */
const places = new WeakMap<string[], Map<string, number[]>>();

function placesIn(words: string[]): Map<string, number[]> {
  const known = places.get(words);
  if (known) return known;
  const found = new Map<string, number[]>();
  const add = (key: string, place: number) => {
    const list = found.get(key);
    if (!list) found.set(key, [place]);
    else if (list.at(-1) !== place) list.push(place);
  };
  for (const [place, word] of words.entries()) {
    if (Number(word)) add('number', place);
    for (const reading of [word, ...readingsOf(word)]) {
      add(`${reading} `, place);
      for (let length = 1; length <= Math.min(reading.length, mostLetters); length += 1)
        add(reading.slice(0, length), place);
    }
  }
  places.set(words, found);
  return found;
}

function endsOf(part: Part, words: string[]): Ends {
  const ends: Ends = new Map();
  const found = placesIn(words);
  for (const phrase of part)
    for (const from of found.get(keyOf(phrase[0] as Form)) ?? [])
      if (phrase.every((form, index) => fits(form, words[from + index])))
        ends.set(from, [...(ends.get(from) ?? []), from + phrase.length]);
  return ends;
}

/**
 * Where the last of the parts ends when the first begins at a word up to the latest one, and the
 * others follow near it in any order. Nothing when they don't.
 */
function endOf(
  parts: Ends[],
  from: number,
  latest: number,
  mostBetween: number,
): number | undefined {
  if (parts.length === 0) return from;
  for (const part of parts)
    for (let place = from; place <= latest; place += 1)
      for (const end of part.get(place) ?? []) {
        const others = parts.filter((other) => other !== part);
        const last = endOf(others, end, end + mostBetween, mostBetween);
        if (last !== undefined) return last;
      }
  return undefined;
}

/** Dashes keep apart what stood around the saying. One pass, since a message may be all sayings. */
function withoutSaying(saying: Part[], words: string[], mostBetween: number): string[] {
  const parts: Ends[] = [];
  for (const part of saying) {
    const ends = endsOf(part, words);
    if (ends.size === 0) return words;
    parts.push(ends);
  }
  const left = [...words];
  let isFound = false;
  for (let from = 0; from < words.length; ) {
    const end = endOf(parts, from, from, mostBetween);
    if (end !== undefined) left.fill('-', from, end);
    isFound ||= end !== undefined;
    from = end ?? from + 1;
  }
  if (!isFound) return words;
  // Every word kept its place.
  places.set(left, placesIn(words));
  return left;
}

function readSayings(list: string[]): Part[][] {
  const marked = list.join('\n').replace(/[*|+\nNM]/g, (mark) => marks[mark as keyof typeof marks]);
  return split(spokenWords(marked), '\n').map((saying) =>
    split(saying, '+').map((part) => split(part, '|').flatMap(phrasesOf)),
  );
}

/**
 * Looks for sayings among `heardWords`. In a saying, `|` stands between words of which one is
 * enough, `*` for any ending, `N` for a number from 4 on, `M` for one from 10 on, and `+` between
 * parts that stand near each other in any order.
 */
export function sayings(list: string[], mostBetween = 6): Sayings {
  // Only a message needs them, not the start of the app.
  let read: Part[][] | undefined;
  return (words) => {
    read ??= readSayings(list);
    const left = read.reduce((rest, saying) => withoutSaying(saying, rest, mostBetween), words);
    return left === words ? undefined : left;
  };
}

export const without = (words: string[], saying: Sayings): string[] => saying(words) ?? words;
