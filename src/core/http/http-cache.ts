import { localDataGeneration } from '#/core/data-generation';
import { localDatabase, writeTransaction } from '#/core/database/local-database';

const HTTP_CACHE_LIMIT = 100;

export interface CachedAnswer {
  etag: string;
  body: string;
}

/** The latest answers that carried an ETag. */
export class SqliteHttpCache {
  constructor(private readonly limit: number = HTTP_CACHE_LIMIT) {}

  async get(key: string): Promise<CachedAnswer | null> {
    const database = await localDatabase();
    return database.first<CachedAnswer>('SELECT etag, body FROM http_cache WHERE key = ?', [key]);
  }

  /** Stores nothing when the local data were wiped since the given generation, in which the request began. */
  put(key: string, { etag, body }: CachedAnswer, generation: number = localDataGeneration()): Promise<void> {
    return writeTransaction(async (tx) => {
      if (generation !== localDataGeneration()) return;
      await tx.run(
        `INSERT OR REPLACE INTO http_cache (key, etag, body, seq)
         SELECT ?, ?, ?, COALESCE(MAX(seq), 0) + 1 FROM http_cache`,
        [key, etag, body],
      );
      await tx.run('DELETE FROM http_cache WHERE seq <= (SELECT MAX(seq) FROM http_cache) - ?', [this.limit]);
    });
  }
}

export const sqliteHttpCache = new SqliteHttpCache();
