import { parseISODate } from 'domain/dateKeys';
import { startOfJalaliMonth } from 'domain/jalali';
import { useRef, useState } from 'react';
import { useJournalDay } from '../data/journalDay';
import type { CalendarMode } from './timeline/calendarPages';

type CalendarView = { mode: CalendarMode; anchor: Date; revision: number };

/** Where the timeline opens; each jump builds it anew there. */
export function useCalendarView(requestedDate: string | undefined) {
  const [view, setView] = useState<CalendarView>(() => {
    const { date } = useJournalDay.getState();
    const day = parseISODate(requestedDate) ?? parseISODate(date) ?? new Date();
    return { mode: 'month', anchor: startOfJalaliMonth(day), revision: 0 };
  });
  // Not drawn, so not state: it changes with every month that she scrolls past.
  const visibleMonth = useRef(view.anchor);
  const jump = (mode: CalendarMode, date: Date) => {
    const anchor = startOfJalaliMonth(date);
    visibleMonth.current = anchor;
    setView(({ revision }) => ({ mode, anchor, revision: revision + 1 }));
  };
  return {
    view,
    jump,
    visibleMonth: () => visibleMonth.current,
    follow: (month: Date) => {
      visibleMonth.current = month;
    },
  };
}
