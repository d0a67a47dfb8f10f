import type { Database, SqlRunner, SqlValue } from './database.types';
import { isMainTab } from './main-tab';
import { singleConnection } from './single-connection';

export type { Database, SqlRunner, SqlValue } from './database.types';

export type WorkerRequest = { id: number } & (
  | { do: 'open'; name: string; keep: boolean }
  | { do: 'exec'; sql: string }
  | { do: 'all'; sql: string; params: SqlValue[] }
);
export type WorkerAnswer = { id: number; value: unknown } | { id: number; error: string };
type WithoutId<Request> = Request extends unknown ? Omit<Request, 'id'> : never;

// The engine runs in a worker, since only there can a browser write to its files without waiting.
const ask = startWorker();

export async function openDatabase(name: string): Promise<Database> {
  await ask({ do: 'open', name, keep: await isMainTab() });
  const all = <Row>(sql: string, params: SqlValue[] = []) =>
    ask({ do: 'all', sql, params }) as Promise<Row[]>;
  const engine: SqlRunner = {
    exec: async (script) => {
      await ask({ do: 'exec', sql: script });
    },
    all,
    first: async <Row>(sql: string, params?: SqlValue[]) => (await all<Row>(sql, params))[0] ?? null,
    run: async (sql, params) => {
      await all(sql, params);
    },
  };
  return singleConnection(engine);
}

function startWorker(): (request: WithoutId<WorkerRequest>) => Promise<unknown> {
  const worker = new Worker(new URL('./database.worker', window.location.href));
  const waiting = new Map<number, { resolve: (value: unknown) => void; reject: (error: Error) => void }>();
  let lastId = 0;
  worker.onmessage = ({ data: answer }: MessageEvent<WorkerAnswer>) => {
    const asked = waiting.get(answer.id);
    waiting.delete(answer.id);
    if ('error' in answer) asked?.reject(new Error(answer.error));
    else asked?.resolve(answer.value);
  };
  worker.onerror = (event) => {
    for (const asked of waiting.values()) asked.reject(new Error(event.message));
    waiting.clear();
  };
  return (request) =>
    new Promise((resolve, reject) => {
      lastId += 1;
      waiting.set(lastId, { resolve, reject });
      worker.postMessage({ ...request, id: lastId });
    });
}
