/*
 * Keeps one row for each company, under the company's id, with the mark as JSON text that repeats
 * the id. Reading rebuilds the record from the texts alone and ignores the rows' keys.
 */
import { z } from 'zod';

import type { RequestStart, SqliteRowStore } from '#/core/database/row-store';
import { jsonOrNull } from '#/core/http/json-or-null';

import type { StorySeenMark } from './seen-marks';

const COLLECTION = 'story-seen:v1';

const StoredMarkSchema = z.object({
  companyId: z.string().min(1),
  imageId: z.string().min(1),
  createdAt: z.string().min(1),
  imageOrder: z.number().default(0),
});

/** How far somebody has seen each company's stories. The server doesn't know. */
export class RowStoreSeenStoriesRepository {
  constructor(private readonly store: SqliteRowStore) {}

  /** By the companies' ids. */
  async getSeen(): Promise<Record<string, StorySeenMark>> {
    const { rows } = await this.store.readAll(COLLECTION);
    // A text that doesn't fit the schema has no data and falls out here, so one bad row costs only
    // its own company's mark.
    const marks = rows.flatMap(([, text]) => StoredMarkSchema.safeParse(jsonOrNull(text)).data ?? []);
    return Object.fromEntries(marks.map(({ companyId, ...mark }) => [companyId, mark]));
  }

  saveSeen(companyId: string, mark: StorySeenMark, start: RequestStart): Promise<void> {
    return this.store.put(COLLECTION, [[companyId, JSON.stringify({ companyId, ...mark })]], start);
  }
}
