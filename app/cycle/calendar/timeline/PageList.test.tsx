/*
 * Feeds a PageList hand-made scroll events to check that a place reported with the old, shorter
 * height is ignored once pages were added above.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PageList } from './PageList';

const LENGTH = 500;
const onNearEnd = jest.fn();

/** As many pages before the opening one as after it. */
function list(around: number) {
  // With 10 around there are 21 pages, keyed '-10' to '10', and the opening one lies at 5000.
  const pages = Array.from({ length: 2 * around + 1 }, (_, index) => ({
    key: String(index - around),
    date: new Date(2026, index - around),
    offset: index * LENGTH,
    length: LENGTH,
  }));
  return (
    <PageList
      testID="list"
      pages={pages}
      before={around}
      atFirst={1}
      partsOfPage={1}
      footer={0}
      drawPage={({ key }) => <Text>{key}</Text>}
      onSeenPage={() => {}}
      onNearEnd={onNearEnd}
    />
  );
}

/**
 * `around` sets the height that the event reports, which may lag behind the pages: 10 gives 10500,
 * 20 gives 20500.
 */
const scrollTo = (y: number, around: number) =>
  fireEvent.scroll(screen.getByTestId('list'), {
    nativeEvent: {
      contentOffset: { y },
      contentSize: { height: (2 * around + 1) * LENGTH },
      layoutMeasurement: { height: LENGTH },
    },
  });

// After the second render page '-10' lies at 5000 instead of 0. The repeated scroll to 0 still
// reports 10500, so it must not ask for more pages; the last one reports 20500 and counts again.
test('a place in the list before pages were added above leads nowhere else', () => {
  render(list(10));
  scrollTo(0, 10);
  expect(onNearEnd.mock.calls).toEqual([['start']]);
  screen.rerender(list(20));
  scrollTo(0, 10);
  expect(onNearEnd).toHaveBeenCalledTimes(1);
  screen.getByText('-10');
  scrollTo(10 * LENGTH, 20);
  screen.getByText('-10');
});
