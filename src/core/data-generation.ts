let generation = 0;

/** Counts the times that the local data were wiped. What was asked for under an older count is not stored. */
export function localDataGeneration(): number {
  return generation;
}

export function bumpLocalDataGeneration(): void {
  generation += 1;
}

/** What was asked for belongs to somebody who has left this device: nothing of it is used, and no screen tells of it. */
export class PersonLeftError extends Error {
  override readonly name = 'PersonLeftError';

  constructor(options?: ErrorOptions) {
    super('La sesión es de otra persona.', options);
  }
}
