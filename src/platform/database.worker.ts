import openEngine, { type Database } from '@sqlite.org/sqlite-wasm';
// The bundler gives the address of the file.
import wasmUrl from '@sqlite.org/sqlite-wasm/sqlite3.wasm';

import type { WorkerAnswer, WorkerRequest } from './database.web';

// The bundler reads the engine's `import.meta` from here, and fills it in pages only.
Object.assign(self, { __ExpoImportMetaRegistry: { url: self.location.href } });

// Its types leave out that it takes the engine's start settings.
const startEngine = openEngine as (settings: { locateFile: () => string }) => ReturnType<typeof openEngine>;

const starting = startEngine({ locateFile: () => wasmUrl });
let database: Database;

async function open(name: string, keep: boolean): Promise<void> {
  const sqlite = await starting;
  if (!keep) {
    database = new sqlite.oo1.DB(':memory:');
    return;
  }
  const files = await sqlite.installOpfsSAHPoolVfs({
    name: 'quorvane',
    // Without this a failed start deletes the files.
    preserveOnInitFailure: true,
  });
  database = new files.OpfsSAHPoolDb(`/${name}`);
  // These files allow a write-ahead journal to a single connection only.
  database.exec('PRAGMA locking_mode = exclusive; PRAGMA synchronous = NORMAL');
}

async function answer(request: WorkerRequest): Promise<unknown> {
  if (request.do === 'open') return open(request.name, request.keep);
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
