import { HttpError } from '#/core/http/http-error';

/** Each makes the error that tells of one conflict, with the server's code as its message. */
export type Conflicts = readonly ((options: ErrorOptions) => Error)[];

/** Runs the request; a refusal that is one of the conflicts fails as that one. */
export async function conflictAs(conflicts: Conflicts, request: Promise<unknown>) {
  try {
    return await request;
  } catch (error) {
    if (!(error instanceof HttpError) || error.status !== 409) throw error;
    const known = conflicts.map((conflict) => conflict({ cause: error }));
    throw known.find(({ message }) => message === error.code) ?? error;
  }
}
