import type { accountAnswers } from './api/accountAnswers';
import { parseISODate, tehranDateKey } from './dateKeys';
import { jalaliYear } from './jalali';

/** The fields of her answers that the account names; it keeps others as they come. */
export type AnswerField = keyof typeof accountAnswers.shape;

export const earliestBirthYear = 1320;

const YOUNGEST_AGE = 13;

/** The Jalali birth year of those who are just old enough, by today's calendar in Tehran. */
export function latestBirthYear(now = new Date()): number {
  return jalaliYear(parseISODate(tehranDateKey(now)) as Date) - YOUNGEST_AGE;
}
