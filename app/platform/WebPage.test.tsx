import { fireEvent, render, screen } from '@testing-library/react-native';
import { WebPage } from './WebPage';

jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  default: { shouldStartLoadWithLockIdentifier: jest.fn() },
  __esModule: true,
}));

test('leaves no link and no failure to the view, which knows only English and web pages', () => {
  const mayOpen = jest.fn(() => false);
  render(
    <WebPage
      address="https://kelva.test/terms"
      label="شرایط استفاده"
      background="white"
      visible
      mayOpen={mayOpen}
      onEnd={jest.fn()}
      onError={jest.fn()}
    />,
  );
  const page = screen.getByLabelText('شرایط استفاده');
  const url = 'mailto:help@kelva.test';
  fireEvent(page, 'shouldStartLoadWithRequest', { nativeEvent: { url, lockIdentifier: 1 } });
  expect(mayOpen).toHaveBeenCalledWith(url);

  const failure = { nativeEvent: { code: -2 }, persist: () => {}, isDefaultPrevented: () => false };
  fireEvent(page, 'loadingError', failure);
  expect(screen.queryByText(/Error/)).toBeNull();
});
