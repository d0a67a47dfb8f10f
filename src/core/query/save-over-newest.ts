import { type LastTry, saveNewRecord } from './save-new-record';
import { settleRepeatable } from './settle-write';

interface OverNewestSave<Saved, Sent> extends LastTry {
  /** Left out for a new record. */
  id?: string;
  readAll: () => Promise<readonly Saved[]>;
  /** Tells a new one from what others add meanwhile. */
  isLike: (saved: Saved) => boolean;
  /** Takes the newest of what is changed, so that what others have changed stays. */
  send: (id: string | undefined, newest: Saved | undefined) => Promise<Sent>;
}

/**
 * Saves a record that the server replaces as a whole. One that others have deleted is refused by the server, not made
 * anew.
 */
export async function saveOverNewest<Saved extends { id: string }, Sent>(
  save: OverNewestSave<Saved, Sent>,
): Promise<Saved | Sent> {
  const { id, readAll, send, ...rest } = save;
  const change = (formerId: string, newest: Saved | undefined) =>
    settleRepeatable(() => send(formerId, newest));
  if (id === undefined) {
    const create = () => send(undefined, undefined);
    return saveNewRecord({ ...rest, readAll, create, update: (added) => change(added.id, added) });
  }
  const records = await readAll();
  return change(
    id,
    records.find((record) => record.id === id),
  );
}
