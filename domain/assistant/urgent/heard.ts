import { spokenWords } from '../spoken';
import { persianReadings } from './latin';

/** Words that count also with a letter too many, missing, mistaken or in the wrong place. */
const vital = ['خودکشی', 'خونریزی', 'باردارم', 'باردار', 'بارداری', 'بارداره', 'بارداریم'];

const withoutOneLetter = (word: string): string[] =>
  [...word].map((_, place) => word.slice(0, place) + word.slice(place + 1));

const lettersOf = (word: string): string => [...word].sort().join('');

const meantBy = new Map([
  ...vital.map((word) => [lettersOf(word), word] as const),
  ...vital.flatMap((word) => withoutOneLetter(word).map((slip) => [slip, word] as const)),
  ...vital.map((word) => [word, word] as const),
]);

function withoutSlip(word: string): string {
  if (word.length < 6 || word.length > 9) return word;
  const meant = [word, ...withoutOneLetter(word), lettersOf(word)]
    .map((slip) => meantBy.get(slip))
    .find(Boolean);
  // «بردارم» is no slip of «باردارم».
  return meant?.slice(0, 2) === word.slice(0, 2) ? meant : word;
}

/** Stands between the readings of one word. */
const or = '/';

/** What a heard word may be, when it was typed with Latin letters. */
export const readingsOf = (word: string): string[] => (word.includes(or) ? word.split(or) : []);

/** The words of a message as they are said, also with slips of the finger or in Latin letters. */
export const heardWords = (text: string): string[] =>
  spokenWords(text).map((word) =>
    /^[a-z]+$/.test(word) ? [word, ...persianReadings(word)].join(or) : withoutSlip(word),
  );
