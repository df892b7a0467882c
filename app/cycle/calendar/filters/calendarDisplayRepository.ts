import { getItem, setItem } from '@/platform/secureStore';

const KEY = 'quorel.calendar.show-cycle-days';
const listeners = new Set<() => void>();

/** A wish of this device, whoever is signed in. */
export const calendarDisplayRepository = {
  getShowCycleDays: async () => (await getItem(KEY)) !== 'false',

  async setShowCycleDays(show: boolean) {
    await setItem(KEY, String(show));
    for (const listener of [...listeners]) listener();
  },

  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
