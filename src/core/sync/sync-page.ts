/** What changed on the server since the last sync, mapped to the rows that are kept. */
export interface SyncDelta<Row> {
  changed: Row[];
  removedIds: string[];
  /** The server's instant of this answer: the next sync asks from here. */
  syncedAt: string;
}

export interface SyncPage<Row> extends SyncDelta<Row> {
  /** Null or empty on the last page. */
  nextCursor: string | null;
}
