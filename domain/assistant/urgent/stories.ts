import { spokenWords } from '../spoken';
import { type Sayings, sayings } from './sayings';

const dream = sayings([
  'خواب دیدم|خواب می‌دیدم|خواب دیده بودم|خواب بد دیدم|خوابشو دیدم|کابوس دیدم|کابوس می‌دیدم',
]);
const film = sayings(
  [
    'فیلم*|سریال*|مستند*|کلیپ*|پست|استوری|اینستا*|تلویزیون + دیدم|دیدیم|دیده بودم|بود',
    'تو|توی + فیلم*|سریال*|کتاب*|رمان*|داستان*|اخبار|خبرا|روزنامه*|مجله*',
    'کتاب*|رمان*|داستان*|خبر* + درباره|راجع به|در مورد',
    'خبر*|روزنامه* + خوندم|شنیدم',
  ],
  2,
);

/** With one of these what is told may be hers as well. */
const hers = sayings(['منم|من هم|مثل|مث|عین|شبیه|واقعی*|واقعا|کاش|کاشکی']);

/** Where she comes back to what is so, or to what she thinks. */
const awake = new Set(
  spokenWords('الان حالا ولی اما یهو بیدار پاشدم پریدم بعد بعدش امروز دیروز فکر تا بلکه'),
);
/** «کابوس دیدم، هر شب منو می‌زنه» is no dream either. */
const always = new Set(spokenWords('همش همیشه هر هرشب هرروز'));
const isAwake = (word: string) => awake.has(word) || always.has(word);

const others = new Set(spokenWords('هم فیلم دیدم خوندم شنیدم خانم خانوم مردم غم چشم'));
const isOfHerself = (word: string) =>
  awake.has(word) || (/^من|.(?:م|مو|مون)$/.test(word) && !others.has(word));

/** Dashes stand for what is told, up to a word that ends it. */
function untold(
  words: string[],
  story: Sayings,
  ends: (word: string) => boolean,
  isBefore = false,
): string[] {
  const marked = story(words);
  if (!marked) return words;
  const left = [...marked];
  for (const [place, word] of words.entries())
    if (left[place - 1] === '-' && !ends(word)) left[place] = '-';
  for (let place = words.length - 2; isBefore && place >= 0; place -= 1)
    if (left[place + 1] === '-' && !ends(words[place] as string)) left[place] = '-';
  return left;
}

/** Without what a dream or a film tells: nobody is in danger there. */
export function withoutStories(words: string[]): string[] {
  if (hers(words)) return words;
  return untold(untold(words, dream, isAwake), film, isOfHerself, true);
}
