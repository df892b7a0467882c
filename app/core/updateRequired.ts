const listeners = new Set<() => void>();

/** Tells when the back end refuses this build as too old. */
export function onUpdateRequired(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function notifyUpdateRequired() {
  for (const listener of listeners) listener();
}
