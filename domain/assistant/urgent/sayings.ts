import { spokenWords } from './spoken';

/** What may stand in the place of a word: itself, a beginning, or a number from so much on. */
type Form = { word: string } | { start: string } | { least: number };
/** Words in a row. */
type Phrase = Form[];
/** Phrases of which one is enough; most are found by their first word, since a message may be long. */
type Part = { byWord: Map<string, Phrase[]>; others: Phrase[] };
/** From one word to another. */
type Span = [from: number, to: number];

/** Gives the words without its sayings, or nothing when none of them stands there. */
type Sayings = (words: string[]) => string[] | undefined;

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

function asPart(phrases: Phrase[]): Part {
  const part: Part = { byWord: new Map(), others: [] };
  for (const phrase of phrases) {
    const [first] = phrase;
    if (!first || !('word' in first)) part.others.push(phrase);
    else part.byWord.set(first.word, [...(part.byWord.get(first.word) ?? []), phrase]);
  }
  return part;
}

/** For each word, where those phrases of the part end that begin with it. */
const endsOf = ({ byWord, others }: Part, words: string[]): number[][] =>
  words.map((word, from) => {
    const ends: number[] = [];
    for (const phrases of [byWord.get(word), others])
      for (const phrase of phrases ?? [])
        if (phrase.every((form, index) => fits(form, words[from + index])))
          ends.push(from + phrase.length);
    return ends;
  });

/**
 * Where the last of the parts ends when the first begins at a word up to the latest one, and the
 * others follow near it in any order. Nothing when they don't.
 */
function endOf(parts: number[][][], [from, latest]: Span, mostBetween: number): number | undefined {
  if (parts.length === 0) return from;
  for (const part of parts)
    for (const end of part.slice(from, latest + 1).flat()) {
      const others = parts.filter((other) => other !== part);
      const last = endOf(others, [end, end + mostBetween], mostBetween);
      if (last !== undefined) return last;
    }
  return undefined;
}

/** A dash keeps apart what stood around the saying. One pass, since a message may be all sayings. */
function withoutSaying(saying: Part[], words: string[], mostBetween: number): string[] {
  const parts: number[][][] = [];
  for (const part of saying) {
    const ends = endsOf(part, words);
    if (ends.every((found) => found.length === 0)) return words;
    parts.push(ends);
  }
  const left: string[] = [];
  let isFound = false;
  for (let from = 0; from < words.length; ) {
    const end = endOf(parts, [from, from], mostBetween);
    isFound ||= end !== undefined;
    left.push(end === undefined ? (words[from] as string) : '-');
    from = end ?? from + 1;
  }
  return isFound ? left : words;
}

function readSayings(list: string[]): Part[][] {
  const marked = list.join('\n').replace(/[*|+\nNM]/g, (mark) => marks[mark as keyof typeof marks]);
  return split(spokenWords(marked), '\n').map((saying) =>
    split(saying, '+').map((part) => asPart(split(part, '|').flatMap(phrasesOf))),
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
    const left = read.reduce((rest, saying) => withoutSaying(saying, rest, mostBetween), words);
    return left === words ? undefined : left;
  };
}

export const without = (words: string[], saying: Sayings): string[] => saying(words) ?? words;
