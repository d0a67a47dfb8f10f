import { HttpError } from '#/core/http/http-error';

/** Whether the server refused for good. Anything else may pass: a session, a limit, a network that comes back. */
export function isPermanentFailure(error: unknown): boolean {
  return (
    error instanceof HttpError &&
    error.status >= 400 &&
    error.status <= 499 &&
    ![401, 408, 429].includes(error.status)
  );
}
