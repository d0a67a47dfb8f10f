import { isMissing, isRefused } from '#/core/http/http-error';

/** For a query's `retry`: what the server doesn't have, or refuses to this person, doesn't come by asking again. */
export function retryUnlessMissing(failures: number, error: Error): boolean {
  return failures < 2 && !isMissing(error) && !isRefused(error);
}
