import { create } from 'zustand';

export type DialogButton = {
  label: string;
  value: string;
  style?: 'default' | 'cancel' | 'destructive';
};

type Dialog = {
  title: string;
  message?: string;
  buttons?: DialogButton[];
  /** A press outside or hardware back closes it; the answer is then `undefined`. */
  dismissable?: boolean;
};

type OpenDialog = Required<Pick<Dialog, 'title' | 'buttons' | 'dismissable'>> & {
  message?: string;
  answer: (value: string | undefined) => void;
};

/** The first of the queue is on screen. */
export const useDialogs = create<{ queue: OpenDialog[] }>(() => ({ queue: [] }));

/** Ends all questions without an answer, for when those who asked are gone. */
export function endDialogs(): void {
  for (const { answer } of useDialogs.getState().queue) answer(undefined);
}

/**
 * Asks or tells something and waits for the answer, one dialog after another. The system's own
 * alert is not used: it lies above the app lock, and a browser has none.
 */
export function showDialog(dialog: Dialog): Promise<string | undefined> {
  const buttons = dialog.buttons ?? [{ label: 'باشه', value: 'ok' }];
  return new Promise((resolve) => {
    const open: OpenDialog = {
      title: dialog.title,
      message: dialog.message,
      buttons,
      dismissable: dialog.dismissable ?? !dialog.buttons,
      answer: (value) => {
        useDialogs.setState(({ queue }) => ({ queue: queue.filter((other) => other !== open) }));
        resolve(value);
      },
    };
    useDialogs.setState(({ queue }) => ({ queue: [...queue, open] }));
  });
}
