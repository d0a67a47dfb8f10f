import { z } from 'zod';

import { DeltaDtoSchema, type RowDelta } from './row-delta';

const MAX_PAGES = 200;

const PageDtoSchema = DeltaDtoSchema.extend({
  /** The server's instant of this answer: the next sync asks from here. */
  syncedAt: z.string().min(1),
  /** Null or empty on the last page. */
  nextCursor: z.string().nullable().default(null),
});

/** Follows the cursor to the last page, adds all pages to the delta, and gives the instant of the answer. */
export async function fetchPages<Row>(
  collection: string,
  delta: RowDelta<Row>,
  fetchPage: (cursor: string | null) => Promise<unknown>,
): Promise<string> {
  let cursor: string | null = null;
  for (let count = 0; count < MAX_PAGES; count++) {
    const page: z.output<typeof PageDtoSchema> = PageDtoSchema.parse(await fetchPage(cursor));
    delta.add(page);
    cursor = page.nextCursor;
    if (!cursor) return page.syncedAt;
  }
  throw new Error(`${collection}: el delta no cerró su cursor`);
}
