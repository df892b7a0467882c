import { sayings } from './sayings';

/** What she can tap when an urgent answer is no longer needed. */
export const settledPhrases = ['الان کمک دارم', 'موضوع چیز دیگری بود'];

/** Tells that help is there, or that an urgent answer was not what she needed. */
export const isSettled = sayings(
  [
    ...settledPhrases,
    'کمک|آمبولانس*|اورژانس|پلیس|مامورا + رسید|رسیدن|رسیده|اومد|اومدن|اومده|اینجاست|اینجان',
    'رسیدم|رسیدیم|بستری* + بیمارستان*|اورژانس*|زایشگاه*|درمانگاه*',
    'بیمارستانم|زایشگاهم|درمانگاهم|تو اورژانسم|پیش دکترم',
    'منظورم|موضوع|قضیه + این نبود|اون نبود|چیز دیگه*|چیز دیگر*',
    'اشتباه + نوشتم|گفتم|فرستادم|تایپ*|متوجه*|فهمیدی*',
    'شوخی کردم|شوخی بود',
  ],
  2,
);
