import { toEnglishDigits } from 'domain/digits';

/** What people and keyboards write for the decimal point. A dropped one would make 705 of 70,5. */
const POINTS = /[٫,،/]/g;
const DECIMAL = /^[0-9]*(\.[0-9]*)?$/;

/** What a number field holds after she typed; nothing when that would be no number. */
export function decimalText(typed: string): string | undefined {
  const text = toEnglishDigits(typed).replace(POINTS, '.');
  return DECIMAL.test(text) ? text : undefined;
}

export const decimalValue = (text: string): number | undefined =>
  text === '' || text === '.' ? undefined : Number(text);
