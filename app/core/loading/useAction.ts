import { useRef, useState } from 'react';
import { report } from './report';

/** Something that a press sets going: never twice at once, and with what it last failed of. */
export function useAction() {
  const [busy, setBusy] = useState(false);
  const [failure, setFailure] = useState<unknown>();
  // A second press comes before the screen has redrawn: this refuses it, not the disabled look.
  const running = useRef(false);
  const run = async (work: () => Promise<unknown>) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    setFailure(undefined);
    await work().catch((reason) => {
      report(reason);
      setFailure(reason);
    });
    running.current = false;
    setBusy(false);
  };
  return { busy, failure, failed: failure !== undefined, run, running };
}
