import { z } from 'zod';
import { type DateKey, dateDay } from '../dateKeys';

/** A real calendar day. The year 0 is left out: the database knows none. */
const isDateKey = (text: string) => dateDay(text) !== null && text >= '0001';
export const dateKey = z.string().refine(isDateKey);

/** Years of days at once: a schema for each of them would take as long as all the rest. */
export const dateKeys = z.custom<DateKey[]>(
  (value) =>
    Array.isArray(value) && value.every((text) => typeof text === 'string' && isDateKey(text)),
);
