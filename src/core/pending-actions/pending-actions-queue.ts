import { compareTexts } from '#/core/compare-texts';
import { localDataGeneration, PersonLeftError } from '#/core/data-generation';
import { requestStart, type SqliteRowStore } from '#/core/database/row-store';

import { isPermanentFailure } from './is-permanent-failure';

export interface PendingAction {
  kind: 'like' | 'save' | 'follow' | 'mute';
  /** A post's id for likes and saves, a company's for follows and mutes. */
  targetId: string;
  on: boolean;
  queuedAt: string;
  id: string;
}

/** Each settles when the server has answered. */
export type PendingActionSenders = Record<
  PendingAction['kind'],
  (targetId: string, on: boolean) => Promise<unknown>
>;

const COLLECTION = 'pending-actions';

/** Keeps social toggles until the server has them: one for each kind and target, the latest, sent in order. */
export class PendingActionsQueue {
  private readonly sentListeners = new Set<(action: PendingAction) => void>();
  private running: Promise<number> | null = null;
  private flushAsked = false;
  private enqueued = 0;

  constructor(
    private readonly store: SqliteRowStore,
    private readonly senders: PendingActionSenders,
    private readonly now = () => new Date(),
  ) {}

  /** Settles once the toggle is stored; it is sent afterwards. */
  async enqueue(kind: PendingAction['kind'], targetId: string, on: boolean): Promise<void> {
    this.enqueued += 1;
    const id = `${Date.now()}-${this.enqueued}`;
    const action: PendingAction = { kind, targetId, on, queuedAt: this.now().toISOString(), id };
    await this.store.put(COLLECTION, [[rowId(action), JSON.stringify(action)]], requestStart());
    this.flush().catch(() => {});
  }

  /** The listener hears of each action that the server accepted. Gives the function that removes it. */
  onSent(listener: (action: PendingAction) => void): () => void {
    this.sentListeners.add(listener);
    return () => {
      this.sentListeners.delete(listener);
    };
  }

  async pending(): Promise<PendingAction[]> {
    const { rows } = await this.store.readAll(COLLECTION);
    return rows.map(([, data]) => JSON.parse(data) as PendingAction).sort(byQueueOrder);
  }

  /** Sends what is queued and gives how many were sent. A failure to send is no failure: the next flush retries. */
  flush(): Promise<number> {
    this.flushAsked = true;
    this.running ??= this.drain();
    return this.running;
  }

  private async drain(): Promise<number> {
    let sent = 0;
    try {
      while (this.flushAsked) {
        this.flushAsked = false;
        const generation = localDataGeneration();
        // Read anew before each send: what the user undid meanwhile must not go out.
        for (let [next] = await this.pending(); next; [next] = await this.pending()) {
          // It may have been read for somebody who has left. Whoever came after them has asked for a flush of their own.
          if (generation !== localDataGeneration()) break;
          let accepted = true;
          try {
            await this.senders[next.kind](next.targetId, next.on);
          } catch (error) {
            if (error instanceof PersonLeftError) break;
            if (!isPermanentFailure(error)) return sent;
            accepted = false;
          }
          if (accepted) {
            sent += 1;
            for (const listener of this.sentListeners) listener(next);
          }
          // Only the row that was sent: a newer toggle may have taken its place.
          await this.store.removeUnchanged(COLLECTION, rowId(next), JSON.stringify(next));
        }
      }
      return sent;
    } finally {
      this.running = null;
    }
  }
}

function rowId(action: PendingAction): string {
  return `${action.kind}:${action.targetId}`;
}

function byQueueOrder(a: PendingAction, b: PendingAction): number {
  return compareTexts(a.queuedAt, b.queuedAt) || compareTexts(a.id, b.id);
}
