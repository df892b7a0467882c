import { useEffect, useState } from 'react';
import { startUp } from './startUp';

/** What must be there before the first screen can be drawn, with a retry of all of it. */
export function useStartUp(firstAttempt: Promise<unknown>) {
  const [running, setRunning] = useState(firstAttempt);
  const [loaded, setLoaded] = useState(false);
  const [failed, setFailed] = useState(false);
  useEffect(() => {
    let superseded = false;
    running.then(
      () => superseded || setLoaded(true),
      () => superseded || setFailed(true),
    );
    return () => {
      superseded = true;
    };
  }, [running]);
  const retry = () => {
    setFailed(false);
    setRunning(startUp());
  };
  return { loaded, failed, retry };
}
