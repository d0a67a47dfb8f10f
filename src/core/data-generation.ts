let generation = 0;

/**
 * Counts the times that the person at this device may have changed: each sign-in, each sign-out and each wipe of the
 * local data. What was asked for under an older count is neither stored nor used.
 */
export function localDataGeneration(): number {
  return generation;
}

export function bumpLocalDataGeneration(): void {
  generation += 1;
}

/** What was asked for belongs to somebody who has left this device: nothing of it is used, and no screen tells of it. */
export class PersonLeftError extends Error {
  override readonly name = 'PersonLeftError';

  constructor(message = 'La sesión es de otra persona.', options?: ErrorOptions) {
    super(message, options);
  }
}

/** Fails when the person under whom the generation was noted has left. */
export function assertPersonStayed(noted: number): void {
  if (noted !== generation) throw new PersonLeftError();
}
