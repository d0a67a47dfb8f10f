/** What every build of the engine says of a file that it can't read. The codes don't come through everywhere. */
const DAMAGE = /database disk image is malformed|malformed database schema|file is not a database/;

/** Whether the error tells of a damaged database file, and not of a full disk, a busy file or a wrong statement. */
export function isDamage(error: unknown): boolean {
  return DAMAGE.test(String(error));
}
