/*
 * Turns the marks of a month into what one day shows, and that into a sentence for speech. The
 * marks are optional look-ups, so a missing one gives a plain, unmarked day. The drawn day and the
 * spoken one both start from the same look and so agree.
 */
import type { CalendarDayKind } from 'domain/cycle/dayKinds';
import type { DateKey } from 'domain/dateKeys';
import { toUiDigits } from 'domain/digits';
import type { SymptomMatch } from '@/cycle/calendar/filters/calendarFilters';
import type { MonthMarks, PmsMark } from './monthMarks';

/** All that one day of a month shows. */
export type DayLook = {
  kind: CalendarDayKind;
  name?: string;
  /** The next period may start on this day. */
  estimatedStart: boolean;
  chosen: boolean;
  disabled: boolean;
  today: boolean;
  pms?: PmsMark;
  symptoms: SymptomMatch[];
  cycleDay?: number;
};

export function dayLook(day: DateKey, today: DateKey, marks: MonthMarks): DayLook {
  const kind = marks.kindFor?.(day) ?? 'plain';
  // A recorded period day is not shown as an estimated start. The day equal to `disabledAfter`
  // stays enabled, since only later ones are greater. While editing, symptoms and cycle days are
  // left out.
  return {
    kind,
    name: marks.nameFor?.(day),
    estimatedStart: kind !== 'period' && (marks.predictedStarts?.has(day) ?? false),
    chosen: marks.selected?.has(day) ?? false,
    disabled:
      marks.disabled ||
      (marks.disabledAfter !== undefined && day > marks.disabledAfter) ||
      (marks.disabledFor?.(day) ?? false),
    today: day === today,
    pms: marks.pmsFor?.(day),
    symptoms: (!marks.edit && marks.symptomsFor?.(day)) || [],
    cycleDay: (!marks.edit && marks.cycleDayFor?.(day)) || undefined,
  };
}

const pmsWords = { recorded: '، PMS ثبت‌شده', estimated: '، PMS تخمینی' };

/**
 * Each part brings its own comma, so absent parts leave no stray separator behind.
 */
export function spokenDay(date: string, look: DayLook): string {
  return [
    look.today ? 'امروز، ' : '',
    date,
    look.chosen ? '، انتخاب‌شده' : '',
    look.name ? `، ${look.name}` : '',
    look.cycleDay ? `، روز ${toUiDigits(look.cycleDay)} چرخه` : '',
    look.pms ? pmsWords[look.pms] : '',
    look.symptoms.length > 0
      ? `، علائم ثبت‌شده: ${look.symptoms.map(({ label }) => label).join('، ')}`
      : '',
  ].join('');
}
