import { z } from 'zod';
import { dateDay } from '../dateKeys';

/** A real calendar day. The year 0 is left out: the database knows none. */
export const dateKey = z.string().refine((text) => dateDay(text) !== null && text >= '0001');
