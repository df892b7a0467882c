/**
 * What a sound may be in Persian letters. Short vowels are mostly not written there, and some that
 * are written are not said.
 */
const letters: Record<string, string[]> = {
  kha: ['خا', 'خوا', 'خ'],
  ...{ kh: ['خ'], sh: ['ش'], ch: ['چ'], zh: ['ژ'], gh: ['ق'] },
  ...{ aa: ['ا'], ee: ['ی'], oo: ['و'], ou: ['و'] },
  ...{ a: ['', 'ا'], e: [''], i: ['ی'], o: ['', 'و'], u: ['و'], y: ['ی'] },
  ...{
    b: ['ب'],
    p: ['پ'],
    t: ['ت'],
    j: ['ج', 'ژ'],
    c: ['ک'],
    d: ['د'],
    r: ['ر'],
    z: ['ز'],
    s: ['س'],
  },
  ...{ f: ['ف'], q: ['ق'], k: ['ک'], g: ['گ'], l: ['ل'], m: ['م'], n: ['ن'], v: ['و'], w: ['و'] },
  ...{ h: ['ه'], x: ['خ'] },
};
const sounds = new RegExp(`${Object.keys(letters).join('|')}`, 'g');
const firstVowels: Record<string, string[]> = {
  a: ['ا'],
  e: ['ا'],
  i: ['ای'],
  o: ['ا', 'او'],
  u: ['او'],
};
const lastVowels: Record<string, string[]> = { a: ['ا'], e: ['ه'], o: ['و'] };

/** Words with many vowels have too many readings to look at all. */
const mostReadings = 16;

/** How a word that was typed with Latin letters may be meant in Persian. */
export function persianReadings(word: string): string[] {
  const heard = word.match(sounds) ?? [];
  return heard.reduce<string[]>(
    (readings, sound, place) => {
      const written =
        (place === 0 && firstVowels[sound]) ||
        (place === heard.length - 1 && lastVowels[sound]) ||
        (letters[sound] as string[]);
      return written
        .flatMap((letter) => readings.map((reading) => reading + letter))
        .slice(0, mostReadings);
    },
    [''],
  );
}
