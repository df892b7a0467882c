import { deleteItem, getItem, setItem } from '@/platform/secureStore';
import { type CalendarFilters, normalizeCalendarFilters } from './calendarFilters';

const KEY = 'quorel.calendar.filters';
const listeners = new Set<() => void>();
/** Writes reach the device in the order in which they were asked. */
let queue: Promise<unknown> = Promise.resolve();

async function inOrder(write: () => Promise<void>) {
  const mine = queue.then(write);
  queue = mine.catch(() => {});
  await mine;
  for (const listener of [...listeners]) listener();
}

/** The filters of one owner; another user's are never shown to her. */
export const calendarFiltersRepository = {
  async get(owner: string): Promise<CalendarFilters | null> {
    await queue;
    const text = await getItem(KEY);
    try {
      const stored = JSON.parse(text ?? 'null');
      return stored?.owner === owner ? normalizeCalendarFilters(stored.filters) : null;
    } catch {
      return null;
    }
  },

  set: (owner: string, filters: CalendarFilters) =>
    inOrder(() =>
      setItem(KEY, JSON.stringify({ owner, filters: normalizeCalendarFilters(filters) })),
    ),

  clear: () => inOrder(() => deleteItem(KEY)),

  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
