import { spokenWords } from './spoken';

/** What may stand in the place of a word: itself, a beginning, or a number from so much on. */
type Form = { word: string } | { start: string } | { least: number };
/** Words in a row. */
type Phrase = Form[];
/** Phrases of which one is enough. */
type Part = Phrase[];
/** From one word up to another, which is no longer part of it. */
type Span = [from: number, to: number];

/** Finds the first place where one of its sayings stands. */
export type Sayings = (words: string[]) => Span | undefined;

/** Digits pass through `spokenWords`, so that it can read all sayings at once. */
const marks = { '*': ' 1 ', '|': ' 2 ', '+': ' 3 ', '\n': ' 4 ', N: ' 5 ', M: ' 6 ' };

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
  return [phrase, ...own];
}

const fits = (form: Form, word: string | undefined): boolean => {
  if (word === undefined) return false;
  if ('word' in form) return form.word === word;
  return 'start' in form ? word.startsWith(form.start) : Number(word) >= form.least;
};

const placesOf = (part: Part, words: string[]): Span[] =>
  words.flatMap((_, from) =>
    part
      .filter((phrase) => phrase.every((form, index) => fits(form, words[from + index])))
      .map((phrase): Span => [from, from + phrase.length]),
  );

/** Where the last of the parts ends when they follow each other in any order, or nothing. */
function endOf(parts: Span[][], after: number, mostBetween: number): number | undefined {
  if (parts.length === 0) return after;
  for (const part of parts)
    for (const [from, to] of part) {
      if (from < after || from > after + mostBetween) continue;
      const others = parts.filter((other) => other !== part);
      const end = endOf(others, to, mostBetween);
      if (end !== undefined) return end;
    }
  return undefined;
}

function find(saying: Part[], words: string[], mostBetween: number): Span | undefined {
  const parts: Span[][] = [];
  for (const part of saying) {
    const places = placesOf(part, words);
    if (places.length === 0) return undefined;
    parts.push(places);
  }
  for (const part of parts)
    for (const [from, to] of part) {
      const others = parts.filter((other) => other !== part);
      const end = endOf(others, to, mostBetween);
      if (end !== undefined) return [from, end];
    }
  return undefined;
}

function readSayings(list: string[]): Part[][] {
  const marked = list.join('\n').replace(/[*|+\nNM]/g, (mark) => marks[mark as keyof typeof marks]);
  return split(spokenWords(marked), '\n').map((saying) =>
    split(saying, '+').map((part) => split(part, '|').flatMap(phrasesOf)),
  );
}

/**
 * Looks for sayings among `spokenWords`. In a saying, `|` stands between words of which one is
 * enough, `*` for any ending, `N` for a number from 4 on, `M` for one from 10 on, and `+` between
 * parts that stand near each other in any order.
 */
export function sayings(list: string[], mostBetween = 6): Sayings {
  // Only a message needs them, not the start of the app.
  let read: Part[][] | undefined;
  return (words) => {
    read ??= readSayings(list);
    for (const saying of read) {
      const place = find(saying, words, mostBetween);
      if (place) return place;
    }
    return undefined;
  };
}

/** The words without all such sayings; what stood around them doesn't come together. */
export function without(words: string[], saying: Sayings): string[] {
  const place = saying(words);
  if (!place) return words;
  return without([...words.slice(0, place[0]), '-', ...words.slice(place[1])], saying);
}
