/*
 * Checks DateField through the names its buttons are read out by, with the clock held still, so
 * that today and the bounds fall on known days.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DateField } from './DateField';

const button = (name: string) => screen.getByRole('button', { name });

// 29 Esfand 1404 in Tehran, while it is still the day before in UTC.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-19T21:00:00Z') }));

test('offers the days up to today, and no month that has none', () => {
  const onSelect = jest.fn();
  render(<DateField value={undefined} onSelect={onSelect} />);
  expect(button('ماه بعد')).toBeDisabled();
  fireEvent.press(button('امروز، 29 اسفند 1404'));
  fireEvent.press(button('ماه قبل'));
  fireEvent.press(button('30 بهمن 1404'));
  // Esfand 1404 ends on its 29th, 2026-03-20; going back 29 days gives 30 Bahman, 2026-02-19. The
  // keys follow the local day, not the UTC one.
  expect(onSelect.mock.calls).toEqual([['2026-03-20'], ['2026-02-19']]);
});

test('keeps to its bounds within their months', () => {
  const onSelect = jest.fn();
  render(
    <DateField value="2026-03-20" minDate="2026-03-18" maxDate="2026-03-22" onSelect={onSelect} />,
  );
  expect(button('ماه قبل')).toBeDisabled();
  expect(button('26 اسفند 1404')).toBeDisabled();
  expect(button('27 اسفند 1404')).toBeEnabled();
  fireEvent.press(button('ماه بعد'));
  expect(button('ماه بعد')).toBeDisabled();
  fireEvent.press(button('3 فروردین 1405'));
  // The 3rd lies a day past maxDate, so its press must be lost, while the 2nd, maxDate itself,
  // still counts.
  expect(onSelect).not.toHaveBeenCalled();
  fireEvent.press(button('2 فروردین 1405'));
  expect(onSelect.mock.calls).toEqual([['2026-03-22']]);
});
