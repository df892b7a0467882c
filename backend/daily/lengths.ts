import type { DailyEntry } from 'domain/api/daily';
import { longestNote } from 'domain/daily';

type Texts = Pick<DailyEntry, 'note' | 'symptoms' | 'medications' | 'checkIn'>;

const lengthsOf = ({ note, symptoms, medications, checkIn = {} }: Texts) => ({
  note: note.length,
  rest: [...symptoms, ...medications, ...Object.keys(checkIn)].join('').length,
});

const nothing: Texts = { note: '', symptoms: [], medications: [] };

/** Far more than most people write about a day. */
export function isLong(given: Texts): boolean {
  const { note, rest } = lengthsOf(given);
  return note + rest > 4000;
}

/** Whether an entry says more than one may, and more than the stored one that it replaces. */
export function isTooLong(given: Texts, stored = nothing): boolean {
  const [now, before] = [lengthsOf(given), lengthsOf(stored)];
  return (
    now.note > Math.max(longestNote, before.note) || now.rest > Math.max(longestNote, before.rest)
  );
}
