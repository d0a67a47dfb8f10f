import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';

/** Earlier versions kept their whole query cache under one key. */
export function removeLegacyQueryCache(): Promise<void> {
  return new AsyncStorageLocalStorage().removeItem('booking-app/query-cache').catch(() => {});
}
