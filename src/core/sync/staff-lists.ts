import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';
import { HttpError } from '#/core/http/http-error';
import type { StaffHttpClient } from '#/core/http/staff-http-client';

import { HashSyncedLists } from './hash-synced-lists';
import { oneFor } from './one-for';

const RefusalsDtoSchema = z.object({
  parts: z.record(z.string(), z.object({ forbidden: z.boolean().optional() })),
});

/** Some of the lists that the server keeps of each company, held under a name for each. */
export class StaffLists<Lists extends Record<string, unknown>> {
  private readonly lists = new Map<string, HashSyncedLists<Lists>>();

  constructor(
    private readonly http: Pick<StaffHttpClient, 'post'>,
    private readonly store: SqliteRowStore,
    private readonly schemas: ConstructorParameters<typeof HashSyncedLists<Lists>>[2],
  ) {}

  get(companyId: string, name: string): HashSyncedLists<Lists> {
    return oneFor(
      this.lists,
      name,
      () =>
        new HashSyncedLists(this.store, name, this.schemas, async (body) =>
          unlessRefused(
            await this.http.post('/api/admin/catalog/sync', body, { companyId, reads: true }),
            name,
          ),
        ),
    );
  }
}

/** The server also answers those who may read none of the lists; taken as it is, that would say that they are empty. */
function unlessRefused(answer: unknown, name: string): unknown {
  const parts = Object.values(RefusalsDtoSchema.parse(answer).parts);
  if (parts.length > 0 && parts.every(({ forbidden }) => forbidden)) {
    throw new HttpError(403, null, `${name}: el servidor no permite leerlo`);
  }
  return answer;
}
