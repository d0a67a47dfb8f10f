import openEngine, { type Database } from '@sqlite.org/sqlite-wasm';
// The bundler gives the address of the file.
import wasmUrl from '@sqlite.org/sqlite-wasm/sqlite3.wasm';

import type { StartedWorker, TabRole, WorkerAnswer, WorkerRequest } from './browser-database';

const MAIN_TAB_LOCK = 'quorvane.main-tab';
/** How long a page that is reloading waits for its former self to let go. */
const RELOAD_WAIT_MS = 2000;

// The bundler reads the engine's `import.meta` from here, and fills it in pages only.
Object.assign(self, { __ExpoImportMetaRegistry: { url: self.location.href } });

// Its types leave out that it takes the engine's start settings.
const startEngine = openEngine as (settings: { locateFile: () => string }) => ReturnType<typeof openEngine>;
type Engine = Awaited<ReturnType<typeof startEngine>>;

// This begins while the app's code is still on its way. The locks and files wait for that: Safari keeps a page that is
// left before, with its worker, and doesn't tell it.
const startingEngine = startEngine({ locateFile: () => wasmUrl });
let starting: ReturnType<typeof start>;
let database: Database;

async function start(formerRole: TabRole | '') {
  const lifeLock = `quorvane.database.${Math.random()}`;
  const [sqlite, isMain, isWatchable] = await Promise.all([
    startingEngine,
    formerRole !== 'other' && holdLock(MAIN_TAB_LOCK, formerRole === 'main'),
    holdLock(lifeLock, false),
  ]);
  return {
    sqlite,
    files: isMain ? await openFiles(sqlite) : null,
    role: isMain ? 'main' : 'other',
    lifeLock: isWatchable ? lifeLock : null,
  } as const;
}

/** Tells whether the lock was had; it is then held until this worker ends. */
async function holdLock(name: string, wait: boolean): Promise<boolean> {
  // Browsers give neither locks nor files to a page that came over an open connection.
  if (!navigator.locks) return false;
  const options = wait ? { signal: AbortSignal.timeout(RELOAD_WAIT_MS) } : { ifAvailable: true };
  return new Promise((resolve) => {
    navigator.locks
      .request(name, options, (lock) => {
        resolve(lock !== null);
        return lock ? new Promise(() => {}) : undefined;
      })
      .catch(() => resolve(false));
  });
}

/** Null when the browser denies them, as some do in a private window. Fails while somebody else still has them open. */
async function openFiles(sqlite: Engine) {
  const { storage } = navigator;
  // The engine begins by creating a file to try the browser. That fails when the storage is full, and would shut out
  // the database that lies there: this folder only pretends.
  const trial = {
    getFileHandle: async () => ({ createSyncAccessHandle: async () => ({ close() {} }) }),
    removeEntry: async () => {},
  };
  Object.defineProperty(storage, 'getDirectory', { value: async () => trial, configurable: true });
  // Without the last setting a failed start deletes the files.
  const opening = sqlite.installOpfsSAHPoolVfs({ name: 'quorvane', preserveOnInitFailure: true });
  Reflect.deleteProperty(storage, 'getDirectory');
  return opening.catch((error: Error) => {
    // With an empty database in their place, signing out would leave what they hold.
    if (error.name === 'NoModificationAllowedError') throw error;
    return null;
  });
}

async function open(name: string): Promise<void> {
  const { sqlite, files } = await starting;
  database = files ? new files.OpfsSAHPoolDb(`/${name}`) : new sqlite.oo1.DB(':memory:');
  if (!files) return;
  // These files allow a write-ahead journal to a single connection only.
  database.exec('PRAGMA locking_mode = exclusive');
  try {
    database.exec('PRAGMA synchronous = NORMAL');
  } catch {
    // A damaged file: whoever reads it next hears of that.
  }
}

async function remove(name: string): Promise<void> {
  const { files } = await starting;
  database.close();
  for (const file of [name, `${name}-wal`, `${name}-journal`]) files?.unlink(`/${file}`);
}

async function answer(request: WorkerRequest): Promise<unknown> {
  if (request.do === 'start') {
    starting = start(self.name as TabRole | '');
    const { role, lifeLock } = await starting;
    return { role, lifeLock } satisfies StartedWorker;
  }
  if (request.do === 'open') return open(request.name);
  if (request.do === 'remove') return remove(request.name);
  if (request.do === 'exec') {
    database.exec(request.sql);
    return undefined;
  }
  return database.selectObjects(request.sql, request.params);
}

self.onmessage = async ({ data: request }: MessageEvent<WorkerRequest>) => {
  let result: WorkerAnswer;
  try {
    result = { id: request.id, value: await answer(request) };
  } catch (error) {
    result = { id: request.id, error: String(error) };
  }
  self.postMessage(result);
};
