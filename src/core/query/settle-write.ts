import { atMost } from '#/core/at-most';
import { assertPersonStayed, localDataGeneration, PersonLeftError } from '#/core/data-generation';
import { RequestTimeoutError } from '#/core/http/fetch-with-timeout';
import { HttpError } from '#/core/http/http-error';
import { serverChanges } from '#/core/server-changes';

export interface SettledWrite<Result> {
  send: () => Promise<Result>;
  /** Asks the server anew whether it has done it; may find the result that was lost. */
  isDone: () => Promise<Result | boolean>;
  /**
   * What sets this write apart from all others, its use case included. While nobody knows whether it is done, the same
   * once more asks first: sent again, it might be there twice. Left out where the caller sees to that.
   */
  asked?: readonly unknown[];
  /** Sent again, it changes nothing more. */
  isRepeatable?: boolean;
}

type Tries<Result> = Pick<SettledWrite<Result>, 'send'> & Partial<SettledWrite<Result>>;

/** Neither the server's answer nor what it has now could be read: it may have done it or not. */
export class UnknownOutcomeError extends Error {
  override readonly name = 'UnknownOutcomeError';
}

/** Before each look at what became of a write: connections often come back within moments. */
const PAUSES_MS = [500, 2_500];
const MAX_REPEAT_MS = 5_000;
const MAX_SEARCH_MS = 15_000;

/** The writes of which nobody knows whether they are done, each with the data generation that it belongs to. */
const inDoubt = new Map<string, number>();

let isAnyInDoubt = false;

/**
 * Sends a write and gives its result, or at most what is found of it when the server has done it and only its answer
 * was lost. Fails when the server hasn't done it, and with an `UnknownOutcomeError` when that can't be told.
 */
export async function settleWrite<Result>(write: SettledWrite<Result>): Promise<Result | undefined> {
  if (!write.asked) return sendOrFindOut(write);

  const name = JSON.stringify(write.asked);
  const generation = localDataGeneration();
  if (inDoubt.get(name) === generation) {
    const done = await write.isDone().catch((cause) => {
      assertPersonStayed(generation);
      throw new UnknownOutcomeError('No se sabe si ya está hecho.', { cause });
    });
    assertPersonStayed(generation);
    inDoubt.delete(name);
    if (done) return done === true ? undefined : done;
  }
  return sendOrFindOut(write).catch((error) => {
    if (error instanceof UnknownOutcomeError) inDoubt.set(name, generation);
    throw error;
  });
}

/** The same for what changes nothing more when it is sent again, so that a repeat's answer says it all. */
export async function settleRepeatable<Result>(send: () => Promise<Result>): Promise<Result> {
  return (await sendOrFindOut({ send, isRepeatable: true })) as Result;
}

async function sendOrFindOut<Result>(write: Tries<Result>): Promise<Result | undefined> {
  const generation = localDataGeneration();
  const changes = serverChanges();
  try {
    return await write.send();
  } catch (error) {
    const wasSent = serverChanges() !== changes;
    // What a write in doubt has done may be the very reason why the next one is refused.
    const isRefused = isRefusal(error) && !isAnyInDoubt;
    if (!wasSent || isRefused || error instanceof PersonLeftError) throw error;

    const found = await atMost(MAX_SEARCH_MS, findOut(write, error, generation));
    assertPersonStayed(generation);
    if (found) return found.result;
    isAnyInDoubt = true;
    throw new UnknownOutcomeError('No se sabe si se hizo.', { cause: error });
  }
}

async function findOut<Result>(
  { send, isDone, isRepeatable }: Tries<Result>,
  failure: unknown,
  generation: number,
): Promise<{ result?: Result } | undefined> {
  const end = Date.now() + MAX_SEARCH_MS;
  let error = failure;
  for (const [look, pause] of PAUSES_MS.entries()) {
    await new Promise((resolve) => setTimeout(resolve, pause));
    // People have been told that nobody knows, and may have done it in another way since.
    if (Date.now() >= end) return undefined;
    // Sent now, it would go out in the name of whoever is here by now.
    assertPersonStayed(generation);
    if (isRepeatable && !isRefusal(error)) {
      let again: unknown = new RequestTimeoutError('', MAX_REPEAT_MS);
      const answer = send().then((result) => ({ result }));
      const answered = await atMost(MAX_REPEAT_MS, answer).catch((reason) => {
        again = reason;
      });
      if (answered) return answered;
      assertPersonStayed(generation);
      // Short of a refusal, a second failure says nothing of what became of the first try. Nor does a request to wait.
      const isTelling = isRefusal(again) || looksNeeded(again) >= looksNeeded(error);
      if (isTelling && !isToWait(again)) error = again;
    }
    if (!isDone) {
      if (isRefusal(error)) throw error;
      continue;
    }
    const done = await isDone().catch(() => undefined);
    if (done) return done === true ? {} : { result: done };
    if (done === false && look >= looksNeeded(error)) throw error;
  }
  return undefined;
}

/** Whether the server has answered that it didn't do it. */
function isRefusal(error: unknown): boolean {
  const cause = causeOf(error);
  return cause instanceof HttpError && cause.status < 500 && looksNeeded(error) === 0;
}

function isToWait(error: unknown): boolean {
  const cause = causeOf(error);
  return cause instanceof HttpError && cause.status === 429;
}

/** How many looks may come too early, since the server may still be at work on it. */
function looksNeeded(error: unknown): number {
  const cause = causeOf(error);
  if (cause instanceof RequestTimeoutError) return Infinity;
  // Behind a broken connection it needs a moment more at the most.
  if (!(cause instanceof HttpError)) return 1;
  const saysSo = cause.code === 'IDEMPOTENCY_IN_PROGRESS' || cause.status === 408 || cause.status === 504;
  return saysSo ? Infinity : 0;
}

/** Modules give what the server refuses names of their own, with its answer as the cause. */
function causeOf(error: unknown): unknown {
  return (error instanceof Error && error.cause) || error;
}
