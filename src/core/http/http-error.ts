/** An answer outside 200-299. */
export class HttpError extends Error {
  override readonly name = 'HttpError';

  constructor(
    readonly status: number,
    /** The server's own code for what went wrong, when it gave one. */
    readonly code: string | null,
    message: string,
    /** How long the server asks to wait before the next try. */
    readonly retryAfterSeconds: number | null = null,
  ) {
    super(message);
  }
}

export function isMissing(error: unknown): boolean {
  return error instanceof HttpError && error.status === 404;
}

/** The person may not do that. */
export function isRefused(error: unknown): boolean {
  return error instanceof HttpError && error.status === 403;
}
