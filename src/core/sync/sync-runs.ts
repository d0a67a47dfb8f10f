import { assertPersonStayed, localDataGeneration } from '#/core/data-generation';
import { serverChanges } from '#/core/server-changes';
import { createSerialQueue } from '#/platform/serial-queue';

interface Run<Request, Result> {
  request: Request;
  /** The count of changes on the server when it began; null while it waits for the run before it. */
  begunAt: number | null;
  result: Promise<Result>;
}

/**
 * The syncs of one collection, one at a time. Callers share the latest run when it covers what they ask for, but never
 * one that began before a change on the server: its answer may be older than what the caller already knows. Each
 * person on the device has a queue of their own, and nobody gets what was asked for by the one before.
 */
export class SyncRuns<Request, Result> {
  private generation = localDataGeneration();
  private queue = createSerialQueue();
  private latest: Run<Request, Result> | null = null;

  constructor(
    private readonly sync: (request: Request) => Promise<Result>,
    private readonly covers: (shared: Request, asked: Request) => boolean = () => true,
  ) {}

  run(request: Request): Promise<Result> {
    const generation = localDataGeneration();
    if (this.generation !== generation) {
      this.generation = generation;
      this.queue = createSerialQueue();
      this.latest = null;
    }
    const { latest } = this;
    const isFresh = latest?.begunAt === null || latest?.begunAt === serverChanges();
    if (latest && isFresh && this.covers(latest.request, request)) return latest.result;

    const run: Run<Request, Result> = {
      request,
      begunAt: null,
      result: this.queue.run(async () => {
        assertPersonStayed(generation);
        run.begunAt = serverChanges();
        try {
          const result = await this.sync(request);
          assertPersonStayed(generation);
          return result;
        } finally {
          if (this.latest === run) this.latest = null;
        }
      }),
    };
    this.latest = run;
    return run.result;
  }
}
