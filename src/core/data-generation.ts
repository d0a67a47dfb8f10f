let generation = 0;

/** Counts the times that the local data were wiped. What was asked for under an older count is not stored. */
export function localDataGeneration(): number {
  return generation;
}

export function bumpLocalDataGeneration(): void {
  generation += 1;
}
