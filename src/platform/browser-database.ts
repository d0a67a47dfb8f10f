import { browserStorage } from './browser-storage';
import { ConnectionLostError } from './connection-lost-error';
import type { SqlValue } from './database.types';

/**
 * One tab at a time is the main one: it keeps its database and sign-in on the device. Any other is a visit of its
 * own, which another person can use beside it, and forgets its data when it is closed. A tab keeps its role.
 */
export type TabRole = 'main' | 'other';

export type WorkerRequest = { id: number } & (
  | { do: 'start' }
  | { do: 'open'; name: string }
  | { do: 'exec'; sql: string }
  | { do: 'all'; sql: string; params: SqlValue[] }
  | { do: 'remove'; name: string }
);
export type WorkerAnswer = { id: number; value: unknown } | { id: number; error: string };
type WithoutId<Request> = Request extends unknown ? Omit<Request, 'id'> : never;

/** What a worker tells once it runs. */
export interface StartedWorker {
  role: TabRole;
  /** The worker holds this lock as long as it lives. Null where the browser has no locks. */
  lifeLock: string | null;
}

interface Engine {
  started: Promise<StartedWorker>;
  /** Fails with a `ConnectionLostError` once the worker has ended. */
  ask(request: WithoutId<WorkerRequest>): Promise<unknown>;
  stop(): void;
}

declare global {
  interface Window {
    /** The built page starts a first worker while the app's code is still on its way. */
    databaseWorker?: Worker;
  }
}

const ROLE_KEY = 'quorvane.tab-role';
/** A slow network brings the worker's code late. Once it runs, its lock tells whether it still does. */
const START_LIMIT_MS = 10_000;

let engine: Engine | null = null;
let isPageKept = false;
let tabRole: Promise<TabRole> | null = null;

// Safari keeps a page that people leave, with its worker, until they go back. The page that comes next needs the files.
window.addEventListener('pagehide', ({ persisted }) => {
  isPageKept = persisted;
  if (isPageKept) engine?.stop();
});

/** The engine runs in a worker, since only there can a browser write to its files without waiting. */
export function databaseEngine(): Engine {
  engine ??= runEngine(startWorker());
  return engine;
}

export async function isMainTab(): Promise<boolean> {
  // What the sign-in's storage holds is no longer this page's: somebody else may have signed in.
  if (isPageKept) return new Promise(() => {});
  tabRole ??= findRole();
  return (await tabRole) === 'main';
}

async function findRole(): Promise<TabRole> {
  try {
    const { started } = databaseEngine();
    return (await started.catch(() => databaseEngine().started)).role;
  } catch {
    // The app goes on without a database, and whoever is signed in stays so.
    return formerRole() ?? 'main';
  }
}

function formerRole(): TabRole | null {
  return browserStorage('sessionStorage').getItem(ROLE_KEY) as TabRole | null;
}

function rememberRole(role: TabRole): void {
  browserStorage('sessionStorage').setItem(ROLE_KEY, role);
}

function startWorker(): Worker {
  const { databaseWorker } = window;
  delete window.databaseWorker;
  return (
    databaseWorker ??
    new Worker(new URL('./database.worker', window.location.href), { name: formerRole() ?? '' })
  );
}

function runEngine(worker: Worker): Engine {
  const waiting = new Map<number, { resolve: (value: unknown) => void; reject: (error: Error) => void }>();
  let lastId = 0;
  let lost: ConnectionLostError | null = null;

  const ask: Engine['ask'] = (request) =>
    new Promise((resolve, reject) => {
      if (lost) return reject(lost);
      lastId += 1;
      waiting.set(lastId, { resolve, reject });
      worker.postMessage({ ...request, id: lastId });
    });
  const end = (reason: string) => {
    if (isPageKept) return;
    lost ??= new ConnectionLostError(reason);
    worker.terminate();
    for (const asked of waiting.values()) asked.reject(lost);
    waiting.clear();
    if (engine === running) engine = null;
    // The next one waits until this one has let go of the files.
    rememberRole(formerRole() ?? 'main');
  };
  worker.onmessage = ({ data: answer }: MessageEvent<WorkerAnswer>) => {
    const asked = waiting.get(answer.id);
    waiting.delete(answer.id);
    if ('error' in answer) asked?.reject(new Error(answer.error));
    else asked?.resolve(answer.value);
  };
  worker.onerror = (event) => end(event.message);
  const limit = setTimeout(() => end('El motor no arranca.'), START_LIMIT_MS);

  const running = {
    ask,
    started: ask({ do: 'start' }) as Promise<StartedWorker>,
    stop: () => worker.terminate(),
  };
  running.started.then(
    ({ role, lifeLock }) => {
      clearTimeout(limit);
      rememberRole(role);
      if (lifeLock) void navigator.locks.request(lifeLock, () => end('El motor se cerró.'));
    },
    (error) => end(String(error)),
  );
  return running;
}
