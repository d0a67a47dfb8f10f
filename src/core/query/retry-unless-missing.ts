import { HttpError } from '#/core/http/http-error';

/** For a query's `retry`: what the server doesn't have, or refuses to this person, doesn't come by asking again. */
export function retryUnlessMissing(failures: number, error: Error): boolean {
  return failures < 2 && !isMissing(error) && !isRefused(error);
}

export function isMissing(error: unknown): boolean {
  return error instanceof HttpError && error.status === 404;
}

/** The person may not read it. */
export function isRefused(error: unknown): boolean {
  return error instanceof HttpError && error.status === 403;
}
