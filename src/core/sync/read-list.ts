import { z } from 'zod';

import { reportUnreadable } from './report-unreadable';
import type { RowSchema } from './row-schema';

/** Reads a list that comes whole. Records that can't be read are left out and reported. */
export function readList<Row>(collection: string, schema: RowSchema<Row>, answer: unknown): Row[] {
  const { rows, unreadable } = schema.read(z.array(z.unknown()).parse(answer));
  reportUnreadable(collection, unreadable);
  return [...rows.values()];
}
