import { exclusive, write } from '#/core/database/local-database';
import { scrub } from '#/core/database/scrub';

/** Deletes what is stored of one company: the collections, query results and answers whose names hold its id. */
export function clearCompanyData(companyId: string): Promise<void> {
  // The id stands whole between these marks: another one may begin with it.
  const part = `:${companyId}:`;
  return write(async (database) => {
    await exclusive(database, async (tx) => {
      await tx.run("DELETE FROM rows WHERE instr(':' || collection || ':', ?) > 0", [part]);
      await tx.run("DELETE FROM watermarks WHERE instr(':' || key || ':', ?) > 0", [part]);
      await tx.run('DELETE FROM query_cache WHERE instr(key, ?) > 0', [JSON.stringify(companyId)]);
      await tx.run('DELETE FROM http_cache WHERE instr(key, ?) > 0', [`:${companyId}|`]);
    });
    await scrub(database);
  });
}
