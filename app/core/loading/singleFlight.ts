/**
 * Does the work once for everybody who asks while it runs. After `forget`, whoever asks gets a run of
 * her own: what is under way may be outdated, or somebody else's.
 */
export function singleFlight<Asked extends unknown[], Result>(
  work: (...asked: Asked) => Promise<Result>,
) {
  let running: Promise<Result> | undefined;
  const forget = () => {
    running = undefined;
  };
  const run = (...asked: Asked): Promise<Result> => {
    if (running) return running;
    const own = work(...asked).finally(() => {
      if (running === own) forget();
    });
    running = own;
    return own;
  };
  return Object.assign(run, { forget });
}
