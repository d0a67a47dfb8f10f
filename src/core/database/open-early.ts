import { localDatabase } from './local-database';

// Whoever needs the database hears of a failure.
localDatabase().catch(() => {});
