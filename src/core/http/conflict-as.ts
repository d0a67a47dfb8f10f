import { HttpError } from './http-error';

/** By the server's code for a conflict: the error that the app has for it. */
export type Conflicts = Readonly<Record<string, (options: ErrorOptions) => Error>>;

/** Runs the request; a refusal that is one of the conflicts fails as that one. */
export async function conflictAs(conflicts: Conflicts, request: Promise<unknown>) {
  try {
    return await request;
  } catch (error) {
    if (!(error instanceof HttpError) || error.status !== 409) throw error;
    throw conflicts[error.code ?? '']?.({ cause: error }) ?? error;
  }
}
