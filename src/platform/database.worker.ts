import openEngine, { type Database } from '@sqlite.org/sqlite-wasm';
// The bundler gives the address of the file.
import wasmUrl from '@sqlite.org/sqlite-wasm/sqlite3.wasm';

import type { TabRole, WorkerAnswer, WorkerRequest } from './browser-database';

const MAIN_TAB_LOCK = 'quorvane.main-tab';
/** How long a page that is reloading waits for its former self to let go. */
const RELOAD_WAIT_MS = 2000;

// The bundler reads the engine's `import.meta` from here, and fills it in pages only.
Object.assign(self, { __ExpoImportMetaRegistry: { url: self.location.href } });

// Its types leave out that it takes the engine's start settings.
const startEngine = openEngine as (settings: { locateFile: () => string }) => ReturnType<typeof openEngine>;

// All this begins before anybody asks, while the page still runs the app's code.
const starting = start(self.name as TabRole | '');
let database: Database;

async function start(formerRole: TabRole | '') {
  const [sqlite, isMain] = await Promise.all([
    startEngine({ locateFile: () => wasmUrl }),
    formerRole !== 'other' && holdLock(formerRole === 'main'),
  ]);
  // Without this a failed start deletes the files.
  const options = { name: 'quorvane', preserveOnInitFailure: true };
  return {
    sqlite,
    isMain,
    files: isMain ? await sqlite.installOpfsSAHPoolVfs(options).catch(() => null) : null,
  };
}

/** Tells whether the lock was had; it is then held until the page is gone. */
async function holdLock(wait: boolean): Promise<boolean> {
  // Browsers give neither locks nor files to a page that came over an open connection.
  if (!navigator.locks) return true;
  const options = wait ? { signal: AbortSignal.timeout(RELOAD_WAIT_MS) } : { ifAvailable: true };
  return new Promise((resolve) => {
    navigator.locks
      .request(MAIN_TAB_LOCK, options, (lock) => {
        resolve(lock !== null);
        return lock ? new Promise(() => {}) : undefined;
      })
      .catch(() => resolve(false));
  });
}

async function tellRole(): Promise<TabRole | null> {
  const { isMain, files } = await starting;
  if (!isMain) return 'other';
  return files ? 'main' : null;
}

async function open(name: string): Promise<void> {
  const { sqlite, files } = await starting;
  if (!files) {
    database = new sqlite.oo1.DB(':memory:');
    return;
  }
  database = new files.OpfsSAHPoolDb(`/${name}`);
  // These files allow a write-ahead journal to a single connection only.
  database.exec('PRAGMA locking_mode = exclusive; PRAGMA synchronous = NORMAL');
}

async function answer(request: WorkerRequest): Promise<unknown> {
  if (request.do === 'tellRole') return tellRole();
  if (request.do === 'open') return open(request.name);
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
