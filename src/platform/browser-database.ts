import { browserStorage } from './browser-storage';
import type { SqlValue } from './database.types';

/**
 * One tab at a time is the main one: it keeps its database and sign-in on the device. Any other is a visit of its
 * own, which another person can use beside it, and forgets its data when it is closed. A tab keeps its role.
 */
export type TabRole = 'main' | 'other';

export type WorkerRequest = { id: number } & (
  | { do: 'tellRole' }
  | { do: 'open'; name: string }
  | { do: 'exec'; sql: string }
  | { do: 'all'; sql: string; params: SqlValue[] }
);
export type WorkerAnswer = { id: number; value: unknown } | { id: number; error: string };
type WithoutId<Request> = Request extends unknown ? Omit<Request, 'id'> : never;

const ROLE_KEY = 'quorvane.tab-role';

/** Asks the engine, which runs in a worker, since only there can a browser write to its files without waiting. */
export const askDatabase = startWorker();

// Null when the browser, not another tab, denied the files: the next start tries again.
const role = askDatabase({ do: 'tellRole' }).then((answer) => {
  if (answer) browserStorage('sessionStorage').setItem(ROLE_KEY, answer as TabRole);
  return answer as TabRole | null;
});

export async function isMainTab(): Promise<boolean> {
  return (await role) === 'main';
}

function startWorker(): (request: WithoutId<WorkerRequest>) => Promise<unknown> {
  const worker = new Worker(new URL('./database.worker', window.location.href), {
    name: browserStorage('sessionStorage').getItem(ROLE_KEY) ?? '',
  });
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
