import { render, screen } from '@testing-library/react-native';
import { CycleProgress } from './CycleProgress';

test.each([
  [29, 'روز 29 از حدود 28 روز، پریود بعدی حدود 22 دی، تخمینی'],
  [30, 'پریود حدود 1 روز دیرتر از تخمین است'],
])('a period is late from the day after the one it is due on: day %i of 28', (day, spoken) => {
  render(<CycleProgress day={day} length={28} next="22 دی" />);
  expect(screen.getByRole('img').props['aria-label']).toBe(spoken);
});
