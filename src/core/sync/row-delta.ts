import { z } from 'zod';

import type { RequestStart } from '#/core/database/row-store';

import type { RowSchema, UnreadableRecord } from './row-schema';
import type { CollectionAnswer } from './store-answer';

/** The changes of a collection as a server sends them, its records not read yet. */
export const DeltaDtoSchema = z.object({
  changed: z.array(z.unknown()),
  removedIds: z.array(z.string()).default([]),
});

export type DeltaDto = z.output<typeof DeltaDtoSchema>;

/** What became of a collection's rows since its last sync. */
export class RowDelta<Row> {
  readonly changes = new Map<string, Row>();
  readonly removals = new Set<string>();
  readonly unreadable: UnreadableRecord[] = [];

  constructor(private readonly schema: RowSchema<Row>) {}

  /** What a later page says of a row replaces what an earlier one said. */
  add({ changed, removedIds }: DeltaDto): void {
    const { rows, unreadable } = this.schema.read(changed);
    for (const [id, row] of rows) {
      this.changes.set(id, row);
      this.removals.delete(id);
    }
    this.unreadable.push(...unreadable);
    // An unreadable row must not stay as it was before: it would pass for what the server holds.
    const leftOut = unreadable.flatMap(({ id }) => (id === null || rows.has(id) ? [] : id));
    for (const id of [...leftOut, ...removedIds]) {
      this.changes.delete(id);
      this.removals.add(id);
    }
  }

  /** What the rows are after it. */
  appliedTo(rows: ReadonlyMap<string, Row>): Map<string, Row> {
    const after = new Map(rows);
    for (const id of this.removals) after.delete(id);
    for (const [id, row] of this.changes) after.set(id, row);
    return after;
  }

  toAnswer(collection: string, syncedAt: string, start: RequestStart): CollectionAnswer {
    return {
      collection,
      upserts: [...this.changes].map(([id, row]) => [id, JSON.stringify(row)] as const),
      removedIds: [...this.removals],
      unreadable: this.unreadable,
      syncedAt,
      start,
    };
  }
}
