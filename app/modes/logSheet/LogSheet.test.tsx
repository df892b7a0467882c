/*
 * Renders the sheet with the repository's reading replaced, then changes its date while it stays
 * open.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { emptyDailyEntry } from '@/diary/dailyEntry';
import { dailyHealthRepository } from '@/diary/dailyHealthRepository';
import { OverlayHost } from '@/platform/overlay';
import { LogSheet } from './LogSheet';

/**
 * Given up front, as no native side measures the screen in a test.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 412, height: 915 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/**
 * The same tree for each date, so a rerender updates the open sheet rather than mounting another.
 */
const sheetOf = (date: string) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <LogSheet date={date} onClose={jest.fn()} onSettled={jest.fn()} loadingLabel="" saveFailure="">
      {({ entry }) => <Text>{entry.date}</Text>}
    </LogSheet>
    <OverlayHost />
  </SafeAreaProvider>
);

test('a sheet that was left open overnight logs the new day', async () => {
  const get = jest.spyOn(dailyHealthRepository, 'get');
  get.mockImplementation(async (date) => emptyDailyEntry(date));
  const { rerender } = render(sheetOf('2026-06-10'));
  // Lets the pending reading finish and its state reach the screen.
  await act(async () => {});
  // Just the date changes; the text can turn to the 11th only if the sheet reads that day too.
  rerender(sheetOf('2026-06-11'));
  await act(async () => {});
  expect(screen.getByText('2026-06-11')).toBeVisible();
});
