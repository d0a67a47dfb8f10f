import { assertPersonStayed, localDataGeneration } from '#/core/data-generation';

import type { StaffHttpClient } from './staff-http-client';

/** A client whose reads wait for something first. */
export function readsAfter(wait: () => Promise<unknown>, http: StaffHttpClient): StaffHttpClient {
  const waited = async () => {
    const generation = localDataGeneration();
    await wait();
    assertPersonStayed(generation);
  };
  return {
    ...http,
    get: async (path, options) => {
      await waited();
      return http.get(path, options);
    },
    post: async (path, body, options) => {
      if (options.reads) await waited();
      return http.post(path, body, options);
    },
  };
}
