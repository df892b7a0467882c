import { render, screen } from '@testing-library/react-native';
import { CycleProgress } from './CycleProgress';

test.each([
  [1, 'روز 28 از حدود 28 روز، پریود بعدی حدود 22 دی، تخمینی'],
  [0, 'روز 29 از حدود 28 روز، پریود بعدی همین روزها، تخمینی'],
  [-27, 'پریود حدود 27 روز دیرتر از تخمین است'],
])('%i days before the next period', (daysLeft, spoken) => {
  render(<CycleProgress day={29 - daysLeft} length={28} next="22 دی" daysLeft={daysLeft} />);
  expect(screen.getByRole('img').props['aria-label']).toBe(spoken);
});
