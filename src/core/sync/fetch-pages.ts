import type { SyncPage } from './sync-page';

const MAX_PAGES = 200;

export interface MergedPages<Row> {
  changes: Map<string, Row>;
  removals: Set<string>;
  syncedAt: string;
}

/** Follows the cursor to the last page; what a later page says of a row replaces what an earlier one said. */
export async function fetchPages<Row>(
  collection: string,
  getId: (row: Row) => string,
  fetchPage: (cursor: string | null) => Promise<SyncPage<Row>>,
): Promise<MergedPages<Row>> {
  const changes = new Map<string, Row>();
  const removals = new Set<string>();
  let cursor: string | null = null;
  for (let count = 0; count < MAX_PAGES; count++) {
    const page: SyncPage<Row> = await fetchPage(cursor);
    for (const row of page.changed) {
      changes.set(getId(row), row);
      removals.delete(getId(row));
    }
    for (const id of page.removedIds) {
      changes.delete(id);
      removals.add(id);
    }
    cursor = page.nextCursor;
    if (!cursor) return { changes, removals, syncedAt: page.syncedAt };
  }
  throw new Error(`${collection}: el delta no cerró su cursor`);
}
