import { HttpError } from '#/core/http/http-error';

/** Makes the error that tells of a conflict. Its message is the server's code. */
type Conflict = (options: ErrorOptions) => Error;

/** Runs the request; a refusal that is one of the conflicts fails as that one. */
export async function conflictAs(conflicts: readonly Conflict[], request: Promise<unknown>) {
  try {
    return await request;
  } catch (error) {
    if (!(error instanceof HttpError) || error.status !== 409) throw error;
    const known = conflicts.map((conflict) => conflict({ cause: error }));
    throw known.find(({ message }) => message === error.code) ?? error;
  }
}
