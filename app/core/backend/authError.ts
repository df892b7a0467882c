/** A refusal of the back end or a failure on the way there; the message is its upper-case code. */
export class AuthError extends Error {
  constructor(
    readonly code: string,
    /** When the back end will answer again, in ms, if it asked to wait. */
    readonly retryAt?: number,
    options?: ErrorOptions,
  ) {
    super(code, options);
  }
}
