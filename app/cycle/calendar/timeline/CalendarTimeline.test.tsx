/*
 * Lets midnight pass while the calendar is open and checks that the label for today moves on.
 */
import { act, render, screen } from '@testing-library/react-native';
import { CalendarTimeline } from './CalendarTimeline';

test('days left open over midnight mark the new one as today', () => {
  // In Tehran, at UTC+3:30, this is 23:30, so the hour added below ends at 00:30.
  jest.useFakeTimers({ now: new Date('2026-06-28T20:00:00Z') });
  render(<CalendarTimeline edit initialMonth={new Date(2026, 5, 22)} />);
  screen.getByLabelText('امروز، 7 تیر 1405');
  act(() => jest.advanceTimersByTime(60 * 60_000));
  screen.getByLabelText('امروز، 8 تیر 1405');
  screen.getByLabelText('7 تیر 1405');
});
