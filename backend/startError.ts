/** A start that cannot go on, with the one sentence that tells its owner what to do. */
export class StartError extends Error {}

/** Runs a command; what its owner can mend is said in a sentence, without a stack trace. */
export async function runCommand(work: () => Promise<void>): Promise<void> {
  try {
    await work();
  } catch (error) {
    if (!(error instanceof StartError)) throw error;
    console.error(error.message);
    process.exitCode = 1;
  }
}
