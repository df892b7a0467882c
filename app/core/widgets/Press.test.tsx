import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Text } from 'react-native';
import { Press } from './Press';

test('two quick presses open a screen once', () => {
  const { getPathname } = renderRouter({
    _layout: () => <Stack />,
    index: () => (
      <Press onPress={() => router.push('/legal')}>
        <Text>قوانین</Text>
      </Press>
    ),
    legal: () => null,
  });
  const button = screen.getByRole('button');
  fireEvent.press(button);
  fireEvent.press(button);
  expect(getPathname()).toBe('/legal');
  act(() => router.back());
  expect(getPathname()).toBe('/');
});
