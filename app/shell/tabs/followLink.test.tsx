/*
 * Checks that a link leading to a tab waits for an answer while work is unsaved, and that other
 * links pass unasked.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useDialogs } from '@/platform/dialogs';
import { useUnsavedWork } from '@/platform/unsavedWork';
import { followLink } from './followLink';

const follow = (path: string) => followLink({ path, initial: false });

test('a link from outside asks before it drops an open form', async () => {
  expect(await follow('kelva://today')).toBe('kelva://today');
  renderHook(() => useUnsavedWork(true));
  expect(await follow('kelva://calendar?date=2026-06-10')).toMatch(/calendar/);
  for (const path of ['kelva://today', 'kelva:///insights/?week=8', 'kelva://'])
    for (const [answer, end] of Object.entries({ stay: '', leave: path })) {
      // Not awaited yet: the promise settles only once the queued dialog is answered, so awaiting
      // it here would hang.
      const way = follow(path);
      act(() => useDialogs.getState().queue[0]?.answer(answer));
      expect(await way).toBe(end);
    }
});
