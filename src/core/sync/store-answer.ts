import { type CollectionChange, OutdatedAnswerError, type SqliteRowStore } from '#/core/database/row-store';
import { PersonLeftError } from '#/core/data-generation';
import { captureError } from '#/core/monitoring';

import { reportUnreadable } from './report-unreadable';
import type { UnreadableRecord } from './row-schema';

/** What a sync brought for one collection. */
export interface CollectionAnswer extends CollectionChange {
  unreadable: readonly UnreadableRecord[];
}

/**
 * Stores what a sync brought, and tells whether that went well. An answer that the device can't store, because it is
 * full say, is shown all the same; the watermark stays, so that the next sync brings it again. It fails only for an
 * answer that nobody may use: somebody else's, or one older than what is stored.
 */
export async function storeAnswer(
  store: SqliteRowStore,
  answer: readonly CollectionAnswer[],
): Promise<boolean> {
  for (const { collection, unreadable } of answer) reportUnreadable(collection, unreadable);
  try {
    await store.applyAll(answer);
    return true;
  } catch (error) {
    if (error instanceof PersonLeftError || error instanceof OutdatedAnswerError) throw error;
    captureError(error);
    return false;
  }
}
