import type { DailyEntry } from 'domain/api/daily';
import type { CalendarDayKind } from 'domain/cycle/dayKinds';
import type { DateKey } from 'domain/dateKeys';
import { fieldsOf } from '@/core/loading/fromOutside';

export const MAX_CALENDAR_SYMPTOMS = 3;
const LONGEST_LABEL = 100;

/** What the calendar marks. */
export type CalendarFilters = {
  showCycleDays: boolean;
  showPredictions: boolean;
  showPms: boolean;
  showOvulation: boolean;
  showFertileWindow: boolean;
  /** Labels whose logged days get a dot, in the order chosen. */
  symptoms: string[];
};

export type DisplayPreferences = Pick<CalendarFilters, 'showOvulation' | 'showFertileWindow'>;

export const defaultCalendarFilters: CalendarFilters = {
  showCycleDays: true,
  showPredictions: true,
  showPms: true,
  showOvulation: true,
  showFertileWindow: true,
  symptoms: [],
};

/** Makes whole filters of anything that was stored. */
export function normalizeCalendarFilters(value: unknown): CalendarFilters {
  const given: { [name in keyof CalendarFilters]?: unknown } = fieldsOf(value);
  const labels = Array.isArray(given.symptoms) ? given.symptoms : [];
  const usable = labels.filter(
    (label): label is string =>
      typeof label === 'string' && label.trim() !== '' && label.length <= LONGEST_LABEL,
  );
  return {
    showCycleDays: given.showCycleDays !== false,
    showPredictions: given.showPredictions !== false,
    showPms: given.showPms !== false,
    showOvulation: given.showOvulation !== false,
    showFertileWindow: given.showFertileWindow !== false,
    symptoms: [...new Set(usable)].slice(0, MAX_CALENDAR_SYMPTOMS),
  };
}

const estimates = new Set<CalendarDayKind>(['estimatedPeriod', 'fertile', 'ovulation']);

export function filteredCalendarKind(
  kind: CalendarDayKind,
  filters: CalendarFilters,
): CalendarDayKind {
  if (!filters.showPredictions && estimates.has(kind)) return 'plain';
  return visibleCycleKind(kind, filters);
}

/** A hidden ovulation day is still a fertile one. */
export function visibleCycleKind<Kind extends CalendarDayKind>(
  kind: Kind,
  { showOvulation, showFertileWindow }: DisplayPreferences,
): Kind | 'fertile' | 'plain' {
  if (kind === 'ovulation' && showOvulation) return kind;
  if (kind === 'ovulation' || kind === 'fertile') return showFertileWindow ? 'fertile' : 'plain';
  return kind;
}

/** What she chose to see in her answers about her goal. */
export const cycleDisplayPreferences = (answers: Record<string, string[]>): DisplayPreferences => ({
  showOvulation: answers['cycle-display.0']?.[0] !== 'false',
  showFertileWindow: answers['cycle-display.1']?.[0] !== 'false',
});

export type SymptomMatch = { label: string; index: number };

/** The chosen symptoms of each day up to today, with their place among the chosen ones. */
export function calendarSymptomMatches(
  entries: DailyEntry[],
  chosen: string[],
  today: DateKey,
): Map<DateKey, SymptomMatch[]> {
  const days = new Map<DateKey, SymptomMatch[]>();
  if (chosen.length === 0) return days;
  for (const { date, symptoms } of entries) {
    if (date > today) continue;
    const matches = chosen
      .map((label, index) => ({ label, index }))
      .filter(({ label }) => symptoms.includes(label));
    if (matches.length > 0) days.set(date, matches);
  }
  return days;
}

/** Every label she has logged, in the order of the Persian alphabet. */
export function recordedCalendarSymptoms(entries: DailyEntry[], today: DateKey): string[] {
  const past = entries.filter(({ date }) => date <= today);
  const labels = new Set(past.flatMap(({ symptoms }) => symptoms));
  return [...labels].sort(new Intl.Collator('fa').compare);
}
