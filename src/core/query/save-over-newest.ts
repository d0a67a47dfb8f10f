import { saveNewRecord } from './save-new-record';
import { settleWrite } from './settle-write';

interface NamedRecord {
  id: string;
  name: string;
}

interface SaveOverNewest<Stored extends NamedRecord> {
  /** As it was when its form opened; null for a new one. */
  opened: Stored | null;
  /** The one that it gets. */
  name: string;
  /** When it is in doubt whether a new record was saved: those that were there before. */
  otherIds?: ReadonlySet<string>;
  readAll: () => Promise<Stored[]>;
  /** Gets what the server has by now, over which the changes are laid; null for a new record. */
  write: (newest: Stored | null) => Promise<unknown>;
}

/** Saves a record that the server replaces as a whole, without undoing what others have changed of it meanwhile. */
export async function saveOverNewest<Stored extends NamedRecord>(
  save: SaveOverNewest<Stored>,
): Promise<void> {
  const { opened, name, readAll, write } = save;
  const records = await readAll();
  const otherIds = save.otherIds ?? new Set(records.map(({ id }) => id));
  const isAdded = (record: Stored) => !otherIds.has(record.id) && record.name === name;
  const isIt = (record: Stored) => (opened ? record.id === opened.id : isAdded(record));
  // One that others have deleted is refused by the server, not made anew.
  const newest = records.find(isIt) ?? opened;
  if (newest) await settleWrite({ send: () => write(newest), isRepeatable: true });
  else
    await saveNewRecord<unknown>(
      () => write(null),
      async () => (await readAll()).find(isAdded),
      otherIds,
    );
}
