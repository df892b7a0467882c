import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { WheelPicker } from './WheelPicker';

function wheel() {
  const onChange = jest.fn();
  render(<WheelPicker min={1} max={30} value={5} label="length" onChange={onChange} />);
  const scroll = (event: string, row: number, speed = 0) =>
    fireEvent(screen.UNSAFE_getByType(ScrollView), event, {
      nativeEvent: { contentOffset: { x: 0, y: row * 52 }, velocity: { x: 0, y: speed } },
    });
  return { onChange, scroll };
}

test('a touched row is an answer, also the one that stands there unanswered', () => {
  const { onChange } = wheel();
  fireEvent.press(screen.getByRole('button', { name: '5' }));
  fireEvent.press(screen.getByRole('button', { name: '7' }));
  expect(onChange.mock.calls).toEqual([[5], [7]]);
});

test('a turned wheel answers once it rests on another row', () => {
  const { onChange, scroll } = wheel();
  scroll('scrollEndDrag', 4);
  scroll('scrollEndDrag', 9, 1.5);
  expect(onChange).not.toHaveBeenCalled();
  scroll('momentumScrollEnd', 14);
  expect(onChange.mock.calls).toEqual([[15]]);
});
