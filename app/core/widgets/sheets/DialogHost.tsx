import { useEffect } from 'react';
import { endDialogs, useDialogs } from '@/platform/dialogs';
import { Overlay } from '@/platform/overlay';
import { DialogCard } from './DialogCard';

/** Draws the question that waits first in the queue. */
export function DialogHost() {
  const dialog = useDialogs(({ queue }) => queue[0]);
  // When the phone draws the whole app anew, the screen that asked goes with it.
  useEffect(() => endDialogs, []);
  if (!dialog) return null;
  const { title, message, buttons, dismissable, answer } = dialog;
  const dismiss = () => {
    if (dismissable) answer(undefined);
  };
  return (
    <Overlay onRequestClose={dismiss}>
      <DialogCard
        title={title}
        message={message}
        buttons={buttons}
        onAnswer={answer}
        onDismiss={dismiss}
      />
    </Overlay>
  );
}
