/*
 * Follows one watcher through a hidden value, a shown one and its stop, gathering results in
 * `seen`.
 */
import { makeMutable, watch } from './sharedValue';

test('what reads values runs again once for all changes to what it has read', async () => {
  const shown = makeMutable(false);
  const place = makeMutable(1);
  const seen: (number | undefined)[] = [];
  const stop = watch(
    () => (shown.get() ? place.get() : undefined),
    (result) => seen.push(result),
  );
  const change = async (visible: boolean, at: number) => {
    shown.set(visible);
    place.set(at);
    // The sets above queued the watcher's run first, so it is over when this resumes.
    await Promise.resolve();
  };
  await change(false, 2);
  expect(seen).toEqual([undefined]);
  await change(true, 3);
  await change(true, 4);
  expect(seen).toEqual([undefined, 3, 4]);
  stop();
  await change(true, 5);
  expect(seen).toHaveLength(3);
});
