import type { Database } from '#/platform/database';

import { exclusive } from './local-database';

/** Rewrites the file, so that neither it nor its log holds anything of deleted rows. */
export function scrub(database: Database): Promise<void> {
  return exclusive(database, async (tx) => {
    // The engine does this outside of transactions only, yet on a connection that nobody reads on.
    await tx.exec('COMMIT; VACUUM');
    const log = await tx.first<{ busy: number }>('PRAGMA wal_checkpoint(TRUNCATE)');
    await tx.exec('BEGIN');
    if (log?.busy) throw new Error('El registro de la base de datos está en uso.');
  });
}
