import { type Href, router, Stack } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { act, renderRouter } from 'expo-router/testing-library';
import { openScreen } from './openScreen';

const Page = () => null;

const start = () =>
  renderRouter(
    {
      _layout: () => <Stack />,
      legal: Page,
      '(app)/_layout': () => <Stack />,
      '(app)/calendar': Page,
      '(app)/privacy': Page,
      '(app)/(tabs)/_layout': () => <Tabs />,
      '(app)/(tabs)/today': Page,
      '(app)/(tabs)/profile': Page,
    },
    { initialUrl: '/today' },
  );

test.each<[string, Href[]]>([
  ['another tab', ['/(app)/(tabs)/profile']],
  ['pages over the tabs', ['/(app)/calendar', '/(app)/privacy']],
  ['a page beside them', ['/(app)/(tabs)/profile', '/legal']],
])('a tab that is opened from %s is the only thing there', async (_, way) => {
  const { getPathname } = start();
  for (const page of way) act(() => router.push(page));
  await act(() => openScreen('/(app)/(tabs)/today'));
  expect(getPathname()).toBe('/today');
  expect(router.canDismiss()).toBe(false);
});

test('a page that is opened again and again is there once', async () => {
  const { getPathname } = start();
  for (let evening = 0; evening < 3; evening += 1)
    await act(() => openScreen({ pathname: '/(app)/calendar', params: {} }));
  act(() => router.back());
  expect(getPathname()).toBe('/today');
});
