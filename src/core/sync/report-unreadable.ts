import { captureError } from '#/core/monitoring';

import type { UnreadableRecord } from './row-schema';

/** Names what this version of the app can't read, without what it says. */
export function reportUnreadable(collection: string, unreadable: readonly UnreadableRecord[]): void {
  if (unreadable.length > 0) captureError(new Error('Unreadable records'), { collection, unreadable });
}
