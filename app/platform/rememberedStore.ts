type Store = {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
  deleteItem: (key: string) => Promise<void>;
};

/**
 * The same store, but a value is fetched once and then known: unlocking takes its time, and every
 * request to the back end begins with the session. After a change the store is asked again.
 */
export function rememberedStore(store: Store) {
  const known = new Map<string, Promise<string | null>>();

  const changing =
    <Given extends unknown[]>(change: (key: string, ...given: Given) => Promise<void>) =>
    async (key: string, ...given: Given) => {
      try {
        await change(key, ...given);
      } finally {
        known.delete(key);
      }
    };

  return {
    getItem(key: string): Promise<string | null> {
      const value = known.get(key) ?? store.getItem(key);
      known.set(key, value);
      value.catch(() => known.delete(key));
      return value;
    },
    setItem: changing(store.setItem),
    deleteItem: changing(store.deleteItem),
    forget: () => known.clear(),
  };
}
