import type { z } from 'zod';

import { problemOf, type UnreadableRecord } from './row-schema';

/** Reads each record by itself, so that one that can't be read doesn't hold back the others. */
export function readEach<Row>(
  schema: z.ZodType<Row>,
  records: readonly unknown[],
): { rows: Row[]; unreadable: UnreadableRecord[] } {
  const unreadable: UnreadableRecord[] = [];
  const rows = records.flatMap((record) => {
    const { success, data, error } = schema.safeParse(record);
    if (success) return [data];
    const { id } = Object(record) as { id?: unknown };
    unreadable.push({ id: typeof id === 'string' ? id : null, problem: problemOf(error) });
    return [];
  });
  return { rows, unreadable };
}
