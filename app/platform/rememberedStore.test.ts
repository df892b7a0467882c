/*
 * Runs the remembering wrapper over an in-memory store whose operations each wait a moment, so
 * that calls can overlap. Each test builds its own, and its mocked read can count calls or fail
 * once.
 */
import { rememberedStore } from './rememberedStore';

/** A store that takes its time and counts how often it was read. */
function slowStore() {
  const values = new Map<string, string>();
  const tick = () => new Promise((resolve) => setTimeout(resolve, 1));
  const getItem = jest.fn(async (key: string) => {
    // Taken before the wait, so a change that lands meanwhile is missed by this read.
    const value = values.get(key) ?? null;
    await tick();
    return value;
  });
  const store = {
    getItem,
    async setItem(key: string, value: string) {
      await tick();
      values.set(key, value);
    },
    async deleteItem(key: string) {
      await tick();
      values.delete(key);
    },
  };
  return { getItem, remembered: rememberedStore(store) };
}

test('a value is fetched once, and anew after every change', async () => {
  const { getItem, remembered } = slowStore();
  await remembered.setItem('session', 'first');
  // The second call gets the promise that the first one left, though it is still pending.
  expect(await Promise.all([remembered.getItem('session'), remembered.getItem('session')])).toEqual(
    ['first', 'first'],
  );
  expect(getItem).toHaveBeenCalledTimes(1);

  // A read that crosses a change may find the old value, but it does not stay.
  const changed = remembered.setItem('session', 'second');
  await Promise.all([changed, remembered.getItem('session')]);
  expect(await remembered.getItem('session')).toBe('second');
  await remembered.deleteItem('session');
  expect(await remembered.getItem('session')).toBeNull();
});

test('a failure is not remembered', async () => {
  const { getItem, remembered } = slowStore();
  getItem.mockRejectedValueOnce(new Error('locked'));
  await expect(remembered.getItem('session')).rejects.toThrow('locked');
  // The rejected promise was dropped, so this asks the store, which holds nothing yet.
  expect(await remembered.getItem('session')).toBeNull();
});
