import { spokenWords } from 'domain/assistant/spoken';
import { readingsOf } from 'domain/assistant/urgent/heard';
import { rootsOf } from 'domain/named';
import { synonyms } from './synonyms';

/** Where words stand, and what each counts there. */
type Place = { text: string; worth: number };

/** What a word counts in each entry: as much as in the best place that has it. */
type Worths = readonly number[];

/** Without what verbs begin and plurals end with; «خستگی» is «خسته», «استخوان» is said «استخون». */
const bareOf = (word: string): string =>
  word
    .replace(/^(?:ن?می|ب)(?=...)|(?<=..)ه?ای$|(?<=..[تد])ن$/g, '')
    .replace(/(?<=..)گی$/, 'ه')
    .replace(/(?<=.)و?ا(?=[نم])/g, 'و');

/** «میخاره» and «خارش» have one in common. */
const stemsOf = (word: string, shortest: number): string[] =>
  [word, ...readingsOf(word)].flatMap((reading) => [
    reading,
    bareOf(reading),
    ...rootsOf(bareOf(reading)).filter(({ length }) => length >= shortest),
  ]);

const groups = synonyms.map((words) => spokenWords(words).map(bareOf));
const sameAs = (stem: string) => groups.filter((words) => words.includes(stem)).flat();

/** One word for all that mean the same. */
export const mainWordOf = (word: string): string =>
  stemsOf(word, 2).flatMap((stem) => sameAs(stem)[0] ?? [])[0] ?? readingsOf(word)[0] ?? word;

/** Each word joined to the next one: blanks are missed as easily as letters. */
export const pairsOf = (words: string[]): string[] =>
  words.slice(1).map((word, place) => words[place] + word);

function wordsOf(text: string): string[] {
  const words = spokenWords(text);
  return [...words, ...pairsOf(words)];
}

/** Whether one letter is mistaken, too many, missing or in its neighbour's place. */
function isSlip(word: string, meant: string): boolean {
  const same = [...word].findIndex((letter, place) => letter !== meant[place]);
  // Hardly anybody mistakes the first letters, and short words become others by a single one.
  if (same < 2 || word.length < 5) return false;
  const [typed, right] = [word.slice(same), meant.slice(same)];
  return (
    typed.slice(1) === right.slice(1) ||
    typed.slice(1) === right ||
    typed === right.slice(1) ||
    `${typed[1]}${typed[0]}${typed.slice(2)}` === right
  );
}

/** Finds the words of entries, however they are typed. */
export function createWordIndex(entries: { subjects: Place[]; texts: Place[] }[]) {
  const index = new Map<string, Uint8Array>();
  entries.forEach(({ subjects, texts }, entry) => {
    for (const { text, worth } of [...subjects, ...texts]) {
      for (const stem of wordsOf(text).flatMap((word) => stemsOf(word, 3))) {
        const worths = index.get(stem) ?? new Uint8Array(entries.length);
        index.set(stem, worths);
        worths[entry] = Math.max(worths[entry] as number, worth);
      }
    }
  });
  const subjectWords = new Set(
    entries.flatMap(({ subjects }) => subjects.flatMap(({ text }) => wordsOf(text))),
  );

  const worthsOf = (stems: string[]): Worths | undefined => {
    const found = stems.flatMap((stem) => {
      const worths = index.get(stem);
      return worths ? [worths] : [];
    });
    if (found.length === 0) return undefined;
    return entries.map((_, entry) => Math.max(...found.map((worths) => worths[entry] as number)));
  };

  /** Undefined for a word that nobody says. Only subjects are found by their beginning or a slip. */
  return (word: string): Worths | undefined =>
    worthsOf(stemsOf(word, 2).flatMap((stem) => [stem, ...sameAs(stem)])) ??
    worthsOf([...subjectWords].filter((meant) => meant.startsWith(word) || isSlip(word, meant)));
}
