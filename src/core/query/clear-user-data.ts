import { bumpLocalDataGeneration } from '#/core/data-generation';
import { beginAnew, exclusive, localDatabase, write } from '#/core/database/local-database';
import { scrub } from '#/core/database/scrub';
import { SignInStorage } from '#/platform/key-value-storage';

const WIPE_OWED_KEY = 'database/wipe-owed';
const marks = new SignInStorage();

/** From the end of a session on: when the app dies before the wipe, the next start does it. */
export function oweWipe(): Promise<void> {
  return marks.setItem(WIPE_OWED_KEY, 'true').catch(() => {});
}

/** Deletes all that the database holds of the user; the texts of the app stay. Fails when some of it may be left. */
export async function clearUserData(): Promise<void> {
  await oweWipe();
  await write(async (database) => {
    try {
      await exclusive(database, (tx) =>
        tx.exec(`
          DELETE FROM query_cache;
          DELETE FROM http_cache;
          DELETE FROM rows;
          DELETE FROM watermarks WHERE key <> 'quorvane-labels';
        `),
      );
      await scrub(database);
    } catch {
      // A full disk has no room to delete rows, but the file itself can go. The texts come back with their next sync.
      await beginAnew();
    } finally {
      // Still in this write's turn: the writes that wait behind it must already see it.
      bumpLocalDataGeneration();
    }
  });
  await marks.removeItem(WIPE_OWED_KEY).catch(() => {});
}

/**
 * Repeats a wipe that failed or was cut short, so that nobody meets the data of the user before. Belongs before the
 * first read at start.
 */
export async function repeatOwedWipe(): Promise<void> {
  if ((await marks.getItem(WIPE_OWED_KEY)) !== null) await clearUserData();
}

/**
 * Belongs before a sign-in. Data may also lie here that nobody signed out of: when the phone lost the session, or took
 * the file from a backup.
 */
export async function clearFormerUserData(): Promise<void> {
  if (await holdsUserData().catch(() => false)) await clearUserData();
  else await repeatOwedWipe();
}

async function holdsUserData(): Promise<boolean> {
  const database = await localDatabase();
  const found = await database.first(`
    SELECT 1 FROM rows UNION ALL SELECT 1 FROM query_cache
    UNION ALL SELECT 1 FROM watermarks WHERE key <> 'quorvane-labels' LIMIT 1
  `);
  return found !== null;
}
