import { z } from 'zod';
import { mostMeasured } from '../daily';
import { dataClass } from './dataClass';
import { dateKey } from './dateKey';
import { refusedAs } from './refusedAs';

/** Texts as they were shown to her, kept letter for letter and in her order. */
const labels = z.array(z.string().max(200)).max(200);

/** A value that was not logged may be missing or null. */
const logged = <Value extends z.ZodType>(value: Value) =>
  value
    .nullish()
    .transform((given) => given ?? undefined)
    .optional();

const measured = (field: keyof typeof mostMeasured) =>
  logged(z.number().positive().max(mostMeasured[field]));

/** Everything she logged for one day. */
const dailyEntry = z.object({
  date: dateKey,
  symptoms: labels,
  note: z.string(),
  waterGlasses: z.int().min(0),
  medications: labels,
  weightKg: measured('weightKg'),
  basalTemperatureC: measured('basalTemperatureC'),
  /** Answers of the daily check-in, by topic. */
  checkIn: logged(z.record(z.string(), z.boolean())),
  /** The server's revision of this day; absent on an entry that was never read or saved. */
  revision: z.int().min(0).optional(),
});
export type DailyEntry = z.infer<typeof dailyEntry>;

export const saveDailyRequest = z.object({
  dataClass,
  entries: refusedAs(
    'INVALID_DAILY_ENTRY',
    z.array(dailyEntry.extend({ revision: z.int().min(0) })).max(400),
  ),
});
export type SaveDailyRequest = z.infer<typeof saveDailyRequest>;
export type SaveDailyReply = { items: { date: string; revision: number }[] };

const requestedDay = refusedAs('INVALID_DATE', dateKey);

export const dailyParams = z.object({ date: requestedDay });
export type DailyEntryReply = { revision: number; entry?: DailyEntry };

/** The cursor of the page before; none for the first page. */
export const dailyListQuery = z.object({ before: requestedDay.optional() });
/** Newest first. */
export type DailyListReply = { items: DailyEntry[]; nextBefore: string | null };
