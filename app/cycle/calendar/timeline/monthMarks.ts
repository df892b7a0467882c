import type { CalendarDayKind } from 'domain/cycle/dayKinds';
import type { DateKey } from 'domain/dateKeys';
import type { SymptomMatch } from '@/cycle/calendar/filters/calendarFilters';

export type PmsMark = 'recorded' | 'estimated';

/** What a calendar says about its days; the grid itself knows nothing of cycles. */
export type MonthMarks = {
  /** Lets her choose days instead of showing what they are. */
  edit?: boolean;
  /** Chosen days, while editing. */
  selected?: ReadonlySet<DateKey>;
  kindFor?: (day: DateKey) => CalendarDayKind;
  /** What a day is called that has a mark. */
  nameFor?: (day: DateKey) => string | undefined;
  predictedStarts?: ReadonlySet<DateKey>;
  pmsFor?: (day: DateKey) => PmsMark | undefined;
  symptomsFor?: (day: DateKey) => SymptomMatch[] | undefined;
  cycleDayFor?: (day: DateKey) => number | null | undefined;
  disabled?: boolean;
  disabledAfter?: DateKey;
  disabledFor?: (day: DateKey) => boolean;
  onSelect?: (day: DateKey) => void;
};
