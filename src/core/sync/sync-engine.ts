import { countServerChange } from '#/core/server-changes';

import { compareInstants } from './compare-instants';

/** What a screen on display shows of a server collection. */
export interface SyncTarget {
  /** The collection's name in the server's change notices. */
  collection: string;
  /** The server's instant of the last sync; null to sync on every change. */
  lastSyncedAt: () => Promise<string | null>;
  sync: () => Promise<unknown>;
}

export interface SyncChange {
  collection: string;
  /** The server's instant of the change; null to sync whatever the last sync. */
  modifiedAt: string | null;
}

/** Brings the screens on display up to date when their data changed elsewhere. */
export class SyncEngine {
  private readonly debounceMs: number;
  private readonly targets = new Set<SyncTarget>();
  private all = false;
  private pending = new Map<string, string | null>();
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor({ debounceMs = 400 }: { debounceMs?: number } = {}) {
    this.debounceMs = debounceMs;
  }

  register(target: SyncTarget): () => void {
    this.targets.add(target);
    return () => {
      this.targets.delete(target);
    };
  }

  /** Takes a change notice; none means that everything may have changed. */
  notify(change?: SyncChange | null): void {
    countServerChange();
    if (change) this.addPending(change);
    else this.all = true;
    clearTimeout(this.timer);
    this.timer = setTimeout(() => void this.flush(), this.debounceMs);
  }

  async flush(): Promise<void> {
    clearTimeout(this.timer);
    const { all, pending } = this;
    this.all = false;
    this.pending = new Map();
    const due = [...this.targets].filter((target) => all || pending.has(target.collection));
    await Promise.all(
      due.map((target) => update(target, all ? null : (pending.get(target.collection) ?? null))),
    );
  }

  private addPending({ collection, modifiedAt }: SyncChange): void {
    const latest = this.pending.get(collection);
    // Notices come as the server sent them.
    if (typeof modifiedAt !== 'string') this.pending.set(collection, null);
    else if (latest === undefined || (latest !== null && compareInstants(modifiedAt, latest) > 0)) {
      this.pending.set(collection, modifiedAt);
    }
  }
}

async function update(target: SyncTarget, changedAt: string | null): Promise<void> {
  try {
    if (!(await hasSeen(target, changedAt))) await target.sync();
  } catch {
    // The screen's own query shows the error.
  }
}

/** The target synced after the change. */
async function hasSeen(target: SyncTarget, changedAt: string | null): Promise<boolean> {
  if (changedAt === null) return false;
  const syncedAt = await target.lastSyncedAt().catch(() => null);
  return syncedAt !== null && compareInstants(syncedAt, changedAt) > 0;
}
