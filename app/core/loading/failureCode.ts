/** The upper-case code that a failure has for its message. */
export const failureCode = (failure: unknown): string =>
  failure instanceof Error ? failure.message : '';
