const handlers: (() => boolean)[] = [];

/** Whether one of the handlers dealt with it. */
export const pressBack = (): boolean => handlers.toReversed().some((handler) => handler());

function onKey(event: KeyboardEvent) {
  if (event.key === 'Escape' && pressBack()) event.preventDefault();
}

/** Escape stands in for hardware back, also in a text field, which keeps its keys from whoever asks later. */
export function onBackPress(handler: () => boolean): () => void {
  if (handlers.length === 0) window.addEventListener('keydown', onKey, true);
  handlers.push(handler);
  return () => {
    const at = handlers.lastIndexOf(handler);
    if (at >= 0) handlers.splice(at, 1);
    if (handlers.length === 0) window.removeEventListener('keydown', onKey, true);
  };
}
