import { levelLetters } from '../content';
import { toEnglishDigits } from '../digits';

/** What she typed, so that it can be compared with a phrase and searched. */
export const normalizeAssistantText = (text: string): string => toEnglishDigits(levelLetters(text));
