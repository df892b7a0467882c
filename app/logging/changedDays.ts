import type { DailyEntry } from 'domain/api/daily';
import { failureCode } from '@/core/loading/failureCode';
import type { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { toggleLabel } from './vocabulary';

type Repository = Pick<typeof dailyHealthRepository, 'get' | 'saveMany'>;

/** A day as it was read, and as she has it now. */
type ChangedDay = { read: DailyEntry; now: DailyEntry };

/**
 * Saves days together and gives them back as they are stored. What another phone logged since they
 * were read stays, and so does everything that she wrote here.
 */
export async function saveChangedDays(
  repository: Repository,
  days: ChangedDay[],
): Promise<DailyEntry[]> {
  const entries = days.map(({ now }) => now);
  try {
    await repository.saveMany(entries);
    return entries;
  } catch (failure) {
    if (failureCode(failure) !== 'REVISION_CONFLICT') throw failure;
    const joined = await Promise.all(
      days.map(async (day) => joinDay(day, await repository.get(day.now.date))),
    );
    await repository.saveMany(joined);
    return joined;
  }
}

/** Her changes of a day on top of what it has become elsewhere. */
export function joinDay({ read, now }: ChangedDay, stored: DailyEntry): DailyEntry {
  const isChanged = (field: string) =>
    now[field as keyof DailyEntry] !== read[field as keyof DailyEntry];
  return {
    ...stored,
    ...Object.fromEntries(Object.entries(now).filter(([field]) => isChanged(field))),
    revision: stored.revision,
    symptoms: joinLabels(read.symptoms, now.symptoms, stored.symptoms),
    medications: joinLabels(read.medications, now.medications, stored.medications),
    note: joinNote(read.note, now.note, stored.note),
  };
}

/** Of one test, the result that she picked here stands. */
function joinLabels(read: string[], now: string[], stored: string[]): string[] {
  const kept = stored.filter((label) => now.includes(label) || !read.includes(label));
  return now
    .filter((label) => !read.includes(label) && !kept.includes(label))
    .reduce(toggleLabel, kept);
}

function joinNote(read: string, now: string, stored: string): string {
  // Joined already, when the reply to an earlier save got lost.
  const isJoined = stored.endsWith(`\n${now}`);
  if (now === read || now === stored || isJoined) return stored;
  return stored === read || stored === '' ? now : `${stored}\n${now}`;
}
