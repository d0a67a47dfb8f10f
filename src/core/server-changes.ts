let changes = 0;

/**
 * Counts what may have changed the server's data: each write of this app, however it ended, and each notice of a
 * change elsewhere. A sync that began before the latest one may have read the server too early, so a read asked for
 * after it does not join that sync.
 */
export function serverChanges(): number {
  return changes;
}

export function countServerChange(): void {
  changes += 1;
}
