/**
 * Query options for what is asked once in a run: an answer holds, and so does a failure, so that nobody is stopped in
 * the middle of what they do. A read that the app itself broke off, when it came back to the front, has not failed.
 */
export const askedOnce = {
  staleTime: 'static',
  retryOnMount: false,
  retry: (_: number, { name }: Error) => name === 'AbortError',
  meta: { persist: false },
} as const;
