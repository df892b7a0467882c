/*
 * Pins down which taps lead to a screen and which parameters survive, for reminders and pushed
 * messages alike.
 */
import { notificationTarget } from './notificationTarget';

const ticket = '/(app)/support-ticket';
const tapped = (data: unknown, pushedText?: string) =>
  notificationTarget({ id: '1', data, pushedText });

test('a reminder opens its own screen', () => {
  expect(tapped({ href: '/(app)/calendar' })).toEqual({ pathname: '/(app)/calendar', params: {} });
});

test('a pushed message opens a listed screen, with plain short parameters alone', () => {
  // One parameter sits exactly at the limit of 80 characters and one just past it; the others fail
  // by an underscore in the name and by being a number.
  const params = { id: 'a'.repeat(80), long: 'a'.repeat(81), other_id: 'b', count: 3 };
  const target = { pathname: ticket, params: { id: params.id } };
  expect(tapped({ href: ticket, params })).toEqual(target);
  expect(tapped(null, JSON.stringify({ href: ticket, params }))).toEqual(target);
});

// The second case keeps the two lists apart: calendar opens from a reminder's data but not from a
// pushed text.
test.each([
  ['another screen', { href: '/(app)/delete-health-data' }, undefined],
  ['a reminder’s screen, named by a pushed text', {}, '{"href":"/(app)/calendar"}'],
  ['a text that is no JSON', undefined, '{'],
  ['a text that holds nothing', undefined, 'null'],
])('%s opens nothing', (_what, data, text) => {
  expect(tapped(data, text)).toBeUndefined();
});
