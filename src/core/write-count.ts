let writes = 0;

/**
 * Counts the writes that the server has accepted. A sync that began before the latest one may have read the
 * server too early, so a read asked for after it does not join that sync.
 */
export function writeCount(): number {
  return writes;
}

export function countWrite(): void {
  writes += 1;
}
