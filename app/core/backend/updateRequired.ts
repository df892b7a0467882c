import { createSignal } from '../loading/signal';

/** Tells when the back end refuses this build as too old. */
export const { subscribe: onUpdateRequired, notify: notifyUpdateRequired } = createSignal();
