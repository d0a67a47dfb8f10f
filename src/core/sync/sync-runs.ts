import { localDataGeneration } from '#/core/data-generation';
import { serverChanges } from '#/core/server-changes';
import { createSerialQueue } from '#/platform/serial-queue';

interface Run<Request, Result> {
  request: Request;
  /** The moment it began at; null while it waits for the run before it. */
  begunAt: number | null;
  result: Promise<Result>;
}

/**
 * The syncs of one collection, one at a time. Callers share the latest run when it covers what they ask for, but never
 * one that began before a change on the server or before the local data were wiped: its answer may be older than what
 * the caller already knows, or another user's.
 */
export class SyncRuns<Request, Result> {
  private readonly queue = createSerialQueue();
  private latest: Run<Request, Result> | null = null;

  constructor(
    private readonly sync: (request: Request) => Promise<Result>,
    private readonly covers: (shared: Request, asked: Request) => boolean = () => true,
  ) {}

  run(request: Request): Promise<Result> {
    const { latest } = this;
    const isFresh = latest?.begunAt === null || latest?.begunAt === moment();
    if (latest && isFresh && this.covers(latest.request, request)) return latest.result;

    const run: Run<Request, Result> = {
      request,
      begunAt: null,
      result: this.queue.run(async () => {
        run.begunAt = moment();
        try {
          return await this.sync(request);
        } finally {
          if (this.latest === run) this.latest = null;
        }
      }),
    };
    this.latest = run;
    return run.result;
  }
}

/** Both counts only grow, so their sum stays the same only while neither moves. */
function moment(): number {
  return serverChanges() + localDataGeneration();
}
