import { render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { PixelRatio } from 'react-native';
import { AppText } from './AppText';

test.each<[ReactNode, string]>([
  ['۳ روز', '3 روز'],
  [12, '12'],
  // Its caller has converted the pieces.
  [['۳', ' روز'], '۳ روز'],
])('%j is shown as %s', (children, shown) => {
  expect(render(<AppText>{children}</AppText>).root).toHaveTextContent(shown);
});

test.each([
  [1, 1],
  [1.3, 2],
])('letters %d times as large get %d lines for one', (scale, lines) => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(scale);
  const { root } = render(<AppText numberOfLines={1}>پاک کردن داده‌های سلامت</AppText>);
  expect(root.props.numberOfLines).toBe(lines);
});

test.each([
  ['polite', { 'aria-live': 'polite' }],
  ['assertive', { role: 'alert' }],
] as const)('a phone reads a live text and an alert out: %s', (region, props) => {
  const { root } = render(<AppText {...props}>ذخیره نشد.</AppText>);
  expect(root.props.accessibilityLiveRegion).toBe(region);
});
