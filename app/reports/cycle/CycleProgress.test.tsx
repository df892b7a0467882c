/*
 * Checks the label read aloud for the bar, before, around and after the estimate.
 */
import { render, screen } from '@testing-library/react-native';
import type { Outlook } from 'domain/cycle/nextPeriod';
import { CycleProgress } from './CycleProgress';

// The kind of outlook picks the sentence: on day 56 neither day nor length is spoken, just the
// delay.
test.each<[number, Outlook, string]>([
  [28, { kind: 'ahead', days: 1 }, 'روز 28 از حدود 28 روز، پریود بعدی حدود 22 دی، تخمینی'],
  [29, { kind: 'anyDay' }, 'روز 29 از حدود 28 روز، پریود بعدی همین روزها، تخمینی'],
  [56, { kind: 'late', days: 27 }, 'پریود حدود 27 روز دیرتر از تخمین است'],
])('the next period on day %i', (day, outlook, spoken) => {
  render(<CycleProgress day={day} length={28} next="22 دی" outlook={outlook} />);
  expect(screen.getByRole('img').props['aria-label']).toBe(spoken);
});
