import { z } from 'zod';

import { readEach } from './read-each';
import { reportUnreadable } from './report-unreadable';

/** A list within an answer. Records that can't be read are left out, and reported under its name. */
export function readableList<Row, Wire>(
  name: string,
  schema: z.ZodType<Row, Wire>,
): z.ZodType<Row[], Wire[]> {
  return z.array(z.custom<Wire>()).transform((records) => {
    const { rows, unreadable } = readEach(schema, records);
    reportUnreadable(name, unreadable);
    return rows;
  });
}
