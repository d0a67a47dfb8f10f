/** What an area throws to answer with an error. The app takes a 401 without a code as the end of its session. */
export class ApiError extends Error {
  constructor(
    readonly status: number,
    readonly code?: string,
    readonly retryAfterSeconds?: number,
  ) {
    super(code ?? String(status));
  }
}
