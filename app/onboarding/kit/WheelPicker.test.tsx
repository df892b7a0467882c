import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Pressable, ScrollView } from 'react-native';
import { useOnceWheelsRest } from './turningWheels';
import { WheelPicker } from './WheelPicker';

const onChange = jest.fn();
const onSave = jest.fn();

function Page() {
  const [value, setValue] = useState(5);
  const change = (chosen: number) => {
    onChange(chosen);
    setValue(chosen);
  };
  const save = useOnceWheelsRest(() => onSave(value));
  return (
    <>
      <WheelPicker min={1} max={30} value={value} label="length" onChange={change} />
      <Pressable role="button" aria-label="save" onPress={save} />
    </>
  );
}

const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const scroll = (event: string, row: number, speed = 0) =>
  fireEvent(screen.UNSAFE_getByType(ScrollView), event, {
    nativeEvent: { contentOffset: { x: 0, y: row * 52 }, velocity: { x: 0, y: speed } },
  });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  render(<Page />);
});

test('a touched row is an answer, also the one that stands there unanswered', () => {
  tap('5');
  tap('7');
  expect(onChange.mock.calls).toEqual([[5], [7]]);
});

test('a turned wheel answers once it rests on another row, and a press waits for that', () => {
  scroll('scrollBeginDrag', 4);
  scroll('scrollEndDrag', 4);
  expect(onChange).not.toHaveBeenCalled();
  tap('save');
  expect(onSave.mock.calls).toEqual([[5]]);

  scroll('scrollBeginDrag', 4);
  scroll('scrollEndDrag', 9, 1.5);
  tap('save');
  expect(onSave).toHaveBeenCalledTimes(1);
  scroll('momentumScrollEnd', 14);
  expect(onChange.mock.calls).toEqual([[15]]);
  expect(onSave.mock.calls).toEqual([[5], [15]]);
});

test('what she asked of a page that she has left does not happen', () => {
  scroll('scrollBeginDrag', 4);
  tap('save');
  screen.unmount();
  jest.runAllTimers();
  expect(onSave).not.toHaveBeenCalled();
});
