/*
 * Checks that AppText shows Persian digits in a lone string as Latin ones, and leaves an array of
 * pieces untouched.
 */
import { render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppText } from './AppText';

test.each<[ReactNode, string]>([
  ['۳ روز', '3 روز'],
  [12, '12'],
  // Its caller has converted the pieces.
  [['۳', ' روز'], '۳ روز'],
])('%j is shown as %s', (children, shown) => {
  expect(render(<AppText>{children}</AppText>).root).toHaveTextContent(shown);
});
