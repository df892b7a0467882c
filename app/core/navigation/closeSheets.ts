import { createSignal } from '../loading/signal';

const closing = createSignal();
export const onCloseSheets = closing.subscribe;

/** For a screen that opens from outside the app: a sheet of the one before would lie over it. */
export const closeSheets = closing.notify;
