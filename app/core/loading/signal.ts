/** Lets others know that something has happened. */
export function createSignal() {
  const listeners = new Set<() => void>();
  return {
    /** Returns how to stop listening. */
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    notify() {
      for (const listener of [...listeners]) listener();
    },
  };
}
