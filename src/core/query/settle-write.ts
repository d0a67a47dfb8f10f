import { atMost } from '#/core/at-most';
import { localDataGeneration, PersonLeftError } from '#/core/data-generation';
import { HttpError } from '#/core/http/http-error';
import { serverChanges } from '#/core/server-changes';

export interface SettledWrite<Result> {
  send: () => Promise<Result>;
  /** Asks the server anew whether it has done it. */
  isDone: () => Promise<boolean>;
  /** It carries an idempotency key: the server does it once, however often it is sent. */
  isRepeatable?: boolean;
}

/** Neither the server's answer nor what it has now could be read: it may have done it or not. */
export class UnknownOutcomeError extends Error {
  override readonly name = 'UnknownOutcomeError';
}

/** Before each look at what became of a write: connections often come back within moments. */
const PAUSES_MS = [500, 2_500];
const MAX_SEARCH_MS = 15_000;

let isAnyInDoubt = false;

/**
 * Sends a write and gives its result, or nothing when the server has done it and only its answer was lost. Fails when
 * the server hasn't done it, and with an `UnknownOutcomeError` when that can't be told.
 */
export async function settleWrite<Result>(write: SettledWrite<Result>): Promise<Result | undefined> {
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
    if (found) return found.result;
    isAnyInDoubt = true;
    throw new UnknownOutcomeError('No se sabe si se hizo.', { cause: error });
  }
}

async function findOut<Result>(
  { send, isDone, isRepeatable }: SettledWrite<Result>,
  failure: unknown,
  generation: number,
): Promise<{ result?: Result } | undefined> {
  let error = failure;
  for (const pause of PAUSES_MS) {
    await new Promise((resolve) => setTimeout(resolve, pause));
    // Sent now, it would go out in the name of whoever is here by now.
    if (generation !== localDataGeneration()) throw new PersonLeftError();
    try {
      if (isRepeatable && !isRefusal(error)) return { result: await send() };
    } catch (again) {
      error = again;
    }
    if (error instanceof PersonLeftError) throw error;
    const done = await isDone().catch((unread) => {
      if (unread instanceof PersonLeftError) throw unread;
    });
    if (done) return {};
    if (done === false && !isStillRunning(error)) throw error;
  }
  return undefined;
}

/** Whether the server has answered that it didn't do it. */
function isRefusal(error: unknown): boolean {
  const answer = answerIn(error);
  return answer !== null && answer.status < 500 && answer.status !== 408 && !isStillRunning(error);
}

/** The server is still at work on an earlier try with the same key. */
function isStillRunning(error: unknown): boolean {
  return answerIn(error)?.code === 'IDEMPOTENCY_IN_PROGRESS';
}

/** Modules give refusals names of their own, with the server's answer as their cause. */
function answerIn(error: unknown): HttpError | null {
  if (error instanceof HttpError) return error;
  return error instanceof Error && error.cause instanceof HttpError ? error.cause : null;
}
