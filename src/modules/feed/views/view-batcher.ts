const MAX_BATCH = 20;
const INTERVAL_MS = 5_000;

/** Decides when the posts that somebody has seen are told to the server: each once a day, several together. */
export class ViewBatcher {
  private day = '';
  private lastBatchAt = 0;
  private readonly sentToday = new Set<string>();
  private readonly pending = new Set<string>();

  /** Gives what is to be sent now, if anything. */
  seen(postId: string, now: number): string[] | null {
    this.beginDay(now);
    if (!this.sentToday.has(postId)) this.pending.add(postId);
    const isDue = this.pending.size >= MAX_BATCH || now - this.lastBatchAt >= INTERVAL_MS;
    return isDue ? this.take(now) : null;
  }

  /** Gives what waits, without waiting longer. */
  flush(now: number): string[] | null {
    this.beginDay(now);
    return this.take(now);
  }

  /** These go out again with the next batch. */
  failed(batch: readonly string[]): void {
    for (const postId of batch) {
      this.sentToday.delete(postId);
      this.pending.add(postId);
    }
  }

  private take(now: number): string[] | null {
    if (this.pending.size === 0) return null;
    const batch = [...this.pending].slice(0, MAX_BATCH);
    for (const postId of batch) {
      this.pending.delete(postId);
      this.sentToday.add(postId);
    }
    this.lastBatchAt = now;
    return batch;
  }

  private beginDay(now: number): void {
    const day = new Date(now).toISOString().slice(0, 10);
    if (day === this.day) return;
    this.day = day;
    this.sentToday.clear();
  }
}
