import { atMost } from '#/core/at-most';
import { assertPersonStayed, localDataGeneration } from '#/core/data-generation';

import { settleWrite, UnknownOutcomeError } from './settle-write';

/** What a form knows of its last try to add a record. */
export interface LastTry {
  /**
   * When it is in doubt whether the record was saved: those that were there before. Null when that isn't known either.
   */
  otherIds?: ReadonlySet<string> | null;
}

/** Nobody knows whether a new record is saved. Whoever tries again looks first, among those that weren't there. */
export class NewRecordInDoubtError extends UnknownOutcomeError {
  constructor(
    readonly otherIds: ReadonlySet<string> | null,
    { cause }: UnknownOutcomeError,
  ) {
    super('No se sabe si se guardó.', { cause });
  }
}

/** The last try may have saved the record, and only people can tell: nothing was sent. */
export class MaybeSavedError extends UnknownOutcomeError {}

interface NewRecord<Saved, Created> extends LastTry {
  /** Asks the server for those among which the new one would be. */
  readAll: () => Promise<readonly Saved[]>;
  /** Tells it from what others add meanwhile. */
  isLike: (record: Saved) => boolean;
  create: () => Promise<Created>;
  /** Takes what the last try has added: something else may have been typed since. */
  update?: (added: Saved) => Promise<Created>;
}

/** What is there already is read for a lost answer only: nobody waits for it any longer. */
const MAX_LOOK_MS = 5_000;

/** Adds a record once: should the answer be lost, it is looked for among those that weren't there before. */
export async function saveNewRecord<Saved extends { id: string }, Created = Saved>(
  record: NewRecord<Saved, Created>,
): Promise<Saved | Created> {
  const { readAll, isLike, create, update, otherIds: known } = record;
  const generation = localDataGeneration();
  const before = await atMost(MAX_LOOK_MS, readAll()).catch((error) => {
    // Where nothing gets through, it is better not to begin: people then hear for sure that nothing was saved.
    if (error instanceof TypeError) throw error;
  });
  assertPersonStayed(generation);

  const otherIds = known ?? (before ? new Set(before.map(({ id }) => id)) : null);
  const findIn = (records: readonly Saved[], others: typeof otherIds) =>
    records.find((found) => !others?.has(found.id) && isLike(found));
  if (known !== undefined) {
    const added = before && findIn(before, known);
    if (!before || (added && !known)) throw new MaybeSavedError('No se sabe si ya está.');
    if (added) return update ? update(added) : added;
  }

  const find = async () => {
    const added = findIn(await readAll(), otherIds);
    if (added && !otherIds) throw new Error('It may have been there before.');
    return added ?? false;
  };
  try {
    const saved = await settleWrite<Saved | Created>({ send: create, isDone: find });
    return saved!;
  } catch (error) {
    throw error instanceof UnknownOutcomeError ? new NewRecordInDoubtError(otherIds, error) : error;
  }
}
