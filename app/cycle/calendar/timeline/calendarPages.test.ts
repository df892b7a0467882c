/*
 * Checks the layout arithmetic of the calendar: the blanks before a month's first day, the number
 * of cells, and the offsets that stack pages in the timeline. Fixed dates around the turn of the
 * years 1404 and 1405 are used.
 */
import { calendarCells, calendarPages, calendarYearMonths } from './calendarPages';

// Farvardin 1404 has 6 blanks and 31 days, so 37 cells are rounded up to 42.
test.each([
  ['1404 begins on a Friday', new Date(2025, 2, 25), 6, 42],
  ['1405 begins on a Saturday', new Date(2026, 3, 1), 0, 35],
  ['Esfand 1404 has 29 days', new Date(2026, 2, 1), 6, 35],
])('weeks begin on Saturday: %s', (_, month, blanks, length) => {
  const cells = calendarCells(month);
  expect([cells.findIndex(Boolean), cells.length]).toEqual([blanks, length]);
  expect(calendarCells(month, true)).toHaveLength(42);
});

test('pages follow each other without a gap, by month or by year', () => {
  const esfand = new Date(2026, 2, 1);
  // Heights differ from month to month, so offsets reckoned from one constant height would fail.
  const months = calendarPages(esfand, 'month', 12, 12, (date) => 400 + date.getMonth());
  expect(months.map(({ key }) => key)).toEqual([...new Set(months.map(({ key }) => key))]);
  expect([months.length, months[12]?.key]).toEqual([25, '2026-02-20']);
  months.reduce((end, { offset, length }) => {
    expect(offset).toBe(end);
    return end + length;
  }, 0);
  const years = calendarPages(esfand, 'year', 1, 1, () => 688).map(({ key }) => key);
  expect(years).toEqual(['2024-03-20', '2025-03-21', '2026-03-21']);
  expect(calendarYearMonths(esfand)).toHaveLength(12);
  expect(calendarYearMonths(esfand)[0]).toEqual(new Date(2025, 2, 21));
});
