import { saveNewRecord } from './save-new-record';
import { settleWrite } from './settle-write';

interface OverNewestSave<Saved> {
  /** Left out for a new record. */
  id?: string;
  /** When it is in doubt whether a new one was saved: those that were there before. */
  otherIds?: ReadonlySet<string>;
  readAll: () => Promise<Saved[]>;
  /** Tells a new one from what others add meanwhile. */
  isLike: (saved: Saved) => boolean;
  /** Takes the newest of what is changed, so that what others have changed stays. */
  send: (id: string | undefined, newest: Saved | undefined) => Promise<void>;
}

/**
 * Saves a record that the server replaces as a whole. One that others have deleted is refused by the server, not made
 * anew.
 */
export async function saveOverNewest<Saved extends { id: string }>(
  save: OverNewestSave<Saved>,
): Promise<void> {
  const { id, readAll, isLike, send } = save;
  const records = await readAll();
  const otherIds = save.otherIds ?? new Set(records.map((other) => other.id));
  const isAdded = (other: Saved) => !otherIds.has(other.id) && isLike(other);
  const newest = records.find((other) => (id === undefined ? isAdded(other) : other.id === id));
  const formerId = newest?.id ?? id;
  if (formerId === undefined) {
    const find = async () => (await readAll()).find(isAdded);
    await saveNewRecord<unknown>(() => send(undefined, undefined), find, otherIds);
  } else {
    await settleWrite({ send: () => send(formerId, newest), isRepeatable: true });
  }
}
