import { settleWrite, UnknownOutcomeError } from './settle-write';

/** Nobody knows whether a new record is saved. Whoever tries again looks first, among those that weren't there. */
export class NewRecordInDoubtError extends UnknownOutcomeError {
  constructor(
    readonly otherIds: ReadonlySet<string>,
    { cause }: UnknownOutcomeError,
  ) {
    super('No se sabe si se guardó.', { cause });
  }
}

/** Adds a record once: should the answer be lost, it is looked for. */
export async function saveNewRecord<Saved>(
  create: () => Promise<Saved>,
  find: () => Promise<Saved | undefined>,
  otherIds: ReadonlySet<string>,
): Promise<Saved> {
  try {
    const saved = await settleWrite({ send: create, isDone: async () => (await find()) ?? false });
    return saved!;
  } catch (error) {
    throw error instanceof UnknownOutcomeError ? new NewRecordInDoubtError(otherIds, error) : error;
  }
}
