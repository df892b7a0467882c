/*
 * Checks with fake timers that a closed sheet stays mounted but hidden while it leaves, that
 * opening it again in that time keeps it, and that closeSheets closes it too.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { closeSheets } from '@/core/navigation/closeSheets';
import { OverlayHost } from '@/platform/overlay';
import { Sheet } from './Sheet';

/**
 * Given up front so that the provider can draw its children without waiting for a native
 * measurement.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 412, height: 915 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/**
 * Stops rendering the Sheet as soon as it closes, so whatever remains afterwards is kept by the
 * overlay.
 */
function Page() {
  const [open, setOpen] = useState(false);
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <Text onPress={() => setOpen(true)}>open</Text>
      {open && (
        <Sheet title="title" onClose={() => setOpen(false)}>
          <Text>content</Text>
        </Sheet>
      )}
      <OverlayHost />
    </SafeAreaProvider>
  );
}

/**
 * Finds the text even while it is hidden, which tells a leaving sheet from one that is gone.
 */
const content = () => screen.queryByText('content', { includeHiddenElements: true });
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a closed sheet moves away out of reach, and one opened again meanwhile stays', async () => {
  jest.useFakeTimers();
  render(<Page />);
  await act(async () => {});
  fireEvent.press(screen.getByText('open'));
  expect(screen.getByText('content')).toBeVisible();
  // Android's screen reader would stay where it was.
  const [[, event] = []] = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mock.calls;
  expect(event).toBe('windowStateChange');

  // Looked for inside the panel, because the scrim beside it is a button with the same label.
  const close = () => fireEvent.press(within(screen.getByLabelText('title')).getByRole('button'));
  close();
  expect(content()).not.toBeNull();
  expect(screen.queryByText('content')).toBeNull();
  fireEvent.press(screen.getByText('open'));
  // Far beyond the 180 ms of leaving, so a removal left over from the first close would have
  // struck by now.
  pass(1000);
  expect(screen.getByText('content')).toBeVisible();

  close();
  pass(1000);
  expect(content()).toBeNull();

  fireEvent.press(screen.getByText('open'));
  act(closeSheets);
  expect(screen.queryByText('content')).toBeNull();
});
