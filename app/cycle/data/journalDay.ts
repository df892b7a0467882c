import { type DateKey, parseISODate, tehranDateKey } from 'domain/dateKeys';
import { create } from 'zustand';

/** The one cursor of the day she is looking at, shared by Today, the calendar and the loggers. */
export const useJournalDay = create<{ date: DateKey; select: (date: string) => void }>((set) => ({
  date: tehranDateKey(),
  select: (date) => {
    if (parseISODate(date)) set({ date });
  },
}));
