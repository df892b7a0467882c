/** Runs work that listens to a signal, and aborts it when it takes too long. */
export async function withTimeLimit<Result>(
  milliseconds: number,
  work: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  const impatience = new AbortController();
  const timer = setTimeout(() => impatience.abort(), milliseconds);
  try {
    return await work(impatience.signal);
  } finally {
    clearTimeout(timer);
  }
}
