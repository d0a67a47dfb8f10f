import { z } from 'zod';

import { jsonOrNull } from '#/core/http/json-or-null';
import { type AgendaFilter, ALL_TYPES } from '#/modules/agenda/access/agenda-filter';
import type { KeyValueStorage } from '#/platform/key-value-storage';

const AgendaFilterSchema = z.object({
  artists: z.array(z.string()).nullable(),
  types: z.array(z.enum(ALL_TYPES)),
});

const keyOf = (companyId: string) => `quorvane.agenda.filter.${companyId}`;

export class LocalAgendaFilterStorage {
  constructor(private readonly storage: KeyValueStorage) {}

  async get(companyId: string): Promise<AgendaFilter | null> {
    const text = await this.storage.getItem(keyOf(companyId));
    return AgendaFilterSchema.safeParse(jsonOrNull(text ?? '')).data ?? null;
  }

  set(companyId: string, filter: AgendaFilter): Promise<void> {
    return this.storage.setItem(keyOf(companyId), JSON.stringify(filter));
  }
}
