/*
 * Chooses a bundled picture from an article's title alone. The rows of `pictures` are tried from
 * the top, so a title with «تعریق شبانه» gets the perimenopause picture, though the sleep row
 * matches too. A title that fits no row gets one of `others`, picked by a sum of its letters.
 */
import type { ReadingEntry } from 'domain/api/content';
import body from '@/assets/library/covers/body.webp';
import closeness from '@/assets/library/covers/closeness.webp';
import cycle from '@/assets/library/covers/cycle.webp';
import fertility from '@/assets/library/covers/fertility.webp';
import perimenopause from '@/assets/library/covers/perimenopause.webp';
import pregnancy from '@/assets/library/covers/pregnancy.webp';
import sleep from '@/assets/library/covers/sleep.webp';
import visit from '@/assets/library/covers/visit.webp';
import wellbeing from '@/assets/library/covers/wellbeing.webp';

/** The first words that a title holds decide on its picture. */
const pictures: [RegExp, number][] = [
  [/پیش.?یائسگی|گرگرفتگی|تعریق شبانه/, perimenopause],
  [/اقدام|باروری|تخمک|فولیک/, fertility],
  [/باردار|زایمان|جنین/, pregnancy],
  [/خواب|شبانه/, sleep],
  [/رابطه|صمیمیت|لذت|میل|ارگاسم|همراه|گفت.?وگو/, closeness],
  [/دستیار|پیام|پرسش/, visit],
  [/واژن|ترشح|رحم|تخمدان|اندومتریوز|فیبروم|هورمون|PCOS|سلامت/, body],
  [/خلق|حال|نگرانی|استرس|انرژی|ذهن/, wellbeing],
  [/پریود|چرخه|خون.?ریزی|قاعدگی/, cycle],
];

/**
 * The order and length decide which picture a title falls on; a change here reassigns them.
 */
const others = [cycle, wellbeing, body, sleep, closeness, visit];

/** What is shown for an article whose cover can't be had, always the same for one title. */
export function standInCover({ title }: Pick<ReadingEntry, 'title'>): number {
  const match = pictures.find(([words]) => words.test(title));
  if (match) return match[1];
  // «AB» gives 65 + 66 = 131, and 131 % 6 = 5 is `visit`. An empty title sums to 0 and gets
  // `cycle`.
  const sum = [...title].reduce((total, letter) => total + letter.charCodeAt(0), 0);
  return others[sum % others.length] ?? cycle;
}
