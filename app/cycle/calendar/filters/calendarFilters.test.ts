import { emptyDailyEntry } from '@/diary/dailyEntry';
import {
  calendarSymptomMatches,
  defaultCalendarFilters,
  filteredCalendarKind,
  normalizeCalendarFilters,
} from './calendarFilters';
import { calendarFiltersRepository } from './calendarFiltersRepository';

const mockItems = new Map<string, string>();
let mockFull = false;
jest.mock('@/platform/secureStore', () => ({
  getItem: async (key: string) => mockItems.get(key) ?? null,
  setItem: async (key: string, value: string) => {
    if (mockFull) throw new Error('full');
    mockItems.set(key, value);
  },
  deleteItem: async (key: string) => mockItems.delete(key),
}));

test('whatever was stored becomes whole filters', () => {
  const symptoms = ['', '  ', 'x'.repeat(101), 4, 'A', 'A', 'B', 'C', 'D'];
  expect(normalizeCalendarFilters({ showPms: false, showOvulation: 'false', symptoms })).toEqual({
    ...defaultCalendarFilters,
    showPms: false,
    symptoms: ['A', 'B', 'C'],
  });
  expect(normalizeCalendarFilters(null)).toEqual(defaultCalendarFilters);
});

test('a hidden mark leaves what is recorded', () => {
  const filters = { ...defaultCalendarFilters, showOvulation: false };
  expect(filteredCalendarKind('ovulation', filters)).toBe('fertile');
  expect(filteredCalendarKind('ovulation', { ...filters, showFertileWindow: false })).toBe('plain');
  const recordedOnly = { ...defaultCalendarFilters, showPredictions: false };
  const kinds = ['period', 'periodGap', 'estimatedPeriod', 'fertile', 'ovulation'] as const;
  expect(kinds.map((kind) => filteredCalendarKind(kind, recordedOnly))).toEqual([
    'period',
    'periodGap',
    'plain',
    'plain',
    'plain',
  ]);
});

test('a day names the chosen symptoms in their chosen order, up to today', () => {
  const entries = ['2026-06-10', '2026-06-11'].map((date) => ({
    ...emptyDailyEntry(date),
    symptoms: ['Y', 'Z', 'X'],
  }));
  expect([...calendarSymptomMatches(entries, ['X', 'Y'], '2026-06-10')]).toEqual([
    [
      '2026-06-10',
      [
        { label: 'X', index: 0 },
        { label: 'Y', index: 1 },
      ],
    ],
  ]);
});

test('the device keeps the last filters of one person, whatever failed before', async () => {
  const { get, set, clear, subscribe } = calendarFiltersRepository;
  const listener = jest.fn();
  subscribe(listener);
  mockFull = true;
  const failing = set('mina', defaultCalendarFilters);
  await expect(failing).rejects.toThrow('full');
  mockFull = false;
  const chosen = { ...defaultCalendarFilters, symptoms: ['A'] };
  const saving = [set('mina', defaultCalendarFilters), set('mina', chosen)];
  expect(await get('mina')).toEqual(chosen);
  await Promise.all(saving);
  expect(listener).toHaveBeenCalledTimes(2);
  expect(await get('sara')).toBeNull();
  mockItems.set('quorel.calendar.filters', '{');
  expect(await get('mina')).toBeNull();
  await clear();
  expect(mockItems.size).toBe(0);
});
