import { fieldsOf, valueIn } from '@/core/loading/fromOutside';
import { createMutex } from '@/core/loading/mutex';
import { createSignal } from '@/core/loading/signal';
import { deleteItem, getItem, setItem } from '@/platform/secureStore';
import { type CalendarFilters, normalizeCalendarFilters } from './calendarFilters';

const KEY = 'quorel.calendar.filters';
const inTurn = createMutex();
const changed = createSignal();

async function write(change: () => Promise<void>) {
  await inTurn(change);
  changed.notify();
}

/** The filters of one owner; another user's are never shown to her. */
export const calendarFiltersRepository = {
  async get(owner: string): Promise<CalendarFilters | null> {
    const stored = fieldsOf(valueIn(await inTurn(() => getItem(KEY))));
    return stored.owner === owner ? normalizeCalendarFilters(stored.filters) : null;
  },

  set: (owner: string, filters: CalendarFilters) =>
    write(() =>
      setItem(KEY, JSON.stringify({ owner, filters: normalizeCalendarFilters(filters) })),
    ),

  clear: () => write(() => deleteItem(KEY)),

  subscribe: changed.subscribe,
};
