import type { z } from 'zod';

/** A record that this version of the app can't read. */
export interface UnreadableRecord {
  /** Null when not even that can be read. */
  id: string | null;
  problem: string;
}

/** How a collection reads the records that the server sends for it. */
export interface RowSchema<Row> {
  /** The rows by their ids. */
  read(records: readonly unknown[]): { rows: Map<string, Row>; unreadable: UnreadableRecord[] };
}

/**
 * The schema checks each record by itself and maps it to the row that is kept; `idOf` finds its id in the record. One
 * that can't be read is left out, so that it doesn't hold back the others. With `strict`, for rows that only count
 * when all are there, the whole sync fails instead. `remains` reads what stands for it where people have to know that
 * one is missing.
 */
export function rowSchema<Row, Wire, Remains = never>(
  schema: z.ZodType<Row, Wire>,
  idOf: (record: Wire) => string,
  { strict = false, remains }: { strict?: boolean; remains?: z.ZodType<Remains> } = {},
): RowSchema<Row | Remains> {
  return {
    read(records) {
      const rows = new Map<string, Row | Remains>();
      const unreadable: UnreadableRecord[] = [];
      for (const record of records) {
        const { data, error } = schema.safeParse(record);
        if (!error) rows.set(idOf(record as Wire), data);
        else if (strict) throw error;
        else {
          unreadable.push({ id: idIn(record as Wire, idOf), problem: problemOf(error) });
          const left = remains?.safeParse(record);
          if (left?.success) rows.set(idOf(record as Wire), left.data);
        }
      }
      return { rows, unreadable };
    },
  };
}

function idIn<Wire>(record: Wire, idOf: (record: Wire) => unknown): string | null {
  try {
    const id = idOf(record);
    return typeof id === 'string' ? id : null;
  } catch {
    return null;
  }
}

/** Names what is wrong, without the values. */
export function problemOf(error: z.ZodError): string {
  return error.issues.map(({ path, code }) => `${path.join('.')}: ${code}`).join(', ');
}
