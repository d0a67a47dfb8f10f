import { z } from 'zod';

/** For `HashSyncedLists`: a list that says something else when one of its records is missing. */
export function wholeList<Record extends z.ZodType>(record: Record): z.ZodArray<Record> {
  return z.array(record).meta({ isWhole: true });
}
