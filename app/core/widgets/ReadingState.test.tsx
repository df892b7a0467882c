import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ReadingState } from './ReadingState';

const onRetry = () => {};
const retry = 'تلاش دوباره';
const cases: [ComponentProps<typeof ReadingState>, string[]][] = [
  [{}, ['مطلبی پیدا نشد', 'عبارت دیگری را جست‌وجو کن.']],
  [{ loading: true, detail: 'هنوز نه' }, ['در حال دریافت مطالب']],
  [{ error: new Error() }, ['دریافت مطالب انجام نشد', 'دوباره تلاش کن.']],
  [{ error: true, onRetry }, ['دریافت مطالب انجام نشد', 'دوباره تلاش کن.', retry]],
  [{ loading: true, error: true, onRetry }, ['در حال دریافت مطالب', retry]],
];

test.each(cases)('%j shows %j', (props, texts) => {
  render(<ReadingState {...props} />);
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual(texts);
});
