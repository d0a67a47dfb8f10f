import { settleWrite } from '#/core/query/settle-write';

interface NewRecord<Saved> {
  create: () => Promise<Saved>;
  /** Those that the company had before. */
  others: readonly Saved[];
  readAll: () => Promise<Saved[]>;
  /** Whether it holds what was sent. */
  isAsSent: (record: Saved) => boolean;
}

/** Adds a record once: should the answer be lost, the new one is found among those that weren't there before. */
export async function saveNewRecord<Saved extends { id: string }>({
  create,
  others,
  readAll,
  isAsSent,
}: NewRecord<Saved>): Promise<Saved> {
  const otherIds = new Set(others.map(({ id }) => id));
  const saved = await settleWrite({
    send: create,
    isDone: async () =>
      (await readAll()).find((record) => !otherIds.has(record.id) && isAsSent(record)) ?? false,
  });
  return saved!;
}
