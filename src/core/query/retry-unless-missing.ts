import { HttpError } from '#/core/http/http-error';

/** For a query's `retry`: what the server doesn't have doesn't come by asking again. */
export function retryUnlessMissing(failures: number, error: Error): boolean {
  return failures < 2 && !isMissing(error);
}

export function isMissing(error: Error | null): boolean {
  return error instanceof HttpError && error.status === 404;
}
