import type { accountAnswers } from './api/accountAnswers';
import { type DateKey, parseISODate, tehranDateKey } from './dateKeys';
import { jalaliYear } from './jalali';

/** The fields of her answers that the account names; it keeps others as they come. */
export type AnswerField = keyof typeof accountAnswers.shape;

export const earliestBirthYear = 1320;

const YOUNGEST_AGE = 13;

const jalaliYearOn = (day: DateKey) => jalaliYear(parseISODate(day) as Date);

/** The Jalali birth year of those who are just old enough, by today's calendar in Tehran. */
export function latestBirthYear(now = new Date()): number {
  return jalaliYearOn(tehranDateKey(now)) - YOUNGEST_AGE;
}

/** Her age in the year of the day, as far as she told when she was born. */
export const ageOn = (day: DateKey, birthYear: number | undefined): number | undefined =>
  birthYear && jalaliYearOn(day) - birthYear;
